/*
 * Content of an activity's button: a picture, two lines of text and the points. The type and the
 * completed and expired flags select each of the three parts separately. For app_usage the second
 * line is UseTime, which counts down the minutes left today. For other types it comes from
 * challengeOf. The given color sets the background and, through textStyleOn, the style of the text
 * on it.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import type { ActivityModel } from '../../lib/records/ActivityModel';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import { Image } from '../../ui/Image';
import { SVG } from '../../ui/icons/SVG';
import { LoadingDots } from '../../ui/LoadingDots';
import { Text } from '../../ui/Text';
import { usageToday } from '../usageToday';
import { activityHeading, isDoneHere } from './activityKinds';
import { useChecking } from './useChecking';

interface Props {
  activity: ActivityModel;
  /** The installed app of the activity. */
  app?: InstalledApp;
  /**
   * Used for the background through Colors.readableBackground, while textStyleOn compares the
   * unchanged value.
   */
  color: string;
  /**
   * Replaces the heading with "COMPLETED", brings the icon back in place of the flame and turns
   * the points into "+" and the amount.
   */
  isCompleted: boolean;
  /**
   * Hides the points. The rest of the row stays the same.
   */
  isExpired: boolean;
  /** Shows the points as a maximum: "UP TO". */
  isLimit: boolean;
  /** The heading is the kind of activity instead of the name of the app. */
  isNamedByKind: boolean;
}

/** The content of an activity's button. */
export function ActivityRow({ activity, app, color, isCompleted, ...props }: Props) {
  const { challenge_type: type, app_title, icon, total_points } = activity;
  const textStyle = textStyleOn(color);
  // The app's name may be missing, and String with the fallback makes that an empty heading
  // instead of a failing trim.
  const heading = props.isNamedByKind
    ? activityHeading(activity)
    : String(app_title ?? '')
        .trim()
        .toUpperCase();
  // Types that isDoneHere accepts show their points until they are completed, even if total_points
  // is 0. Other types show them whenever total_points isn't 0 or missing, also after completion. A
  // pending or expired activity shows none in either case.
  const hasPoints = isDoneHere(type) ? !isCompleted : Boolean(total_points);
  return (
    <View style={[styles.row, { backgroundColor: Colors.readableBackground(color) }]}>
      {type === 'initial_purchase' && !isCompleted ? (
        <SVG name="flame" fills={Colors.flameOrange} size={46} style={styles.flame} />
      ) : (
        <Image source={{ uri: icon ?? '' }} style={styles.icon} imageStyle={styles.rounded} />
      )}
      {type === 'pending' ? (
        <View style={styles.texts}>
          <LoadingDots prepend="Pending app response" style={[styles.pending, textStyle]} />
          <Text style={styles.hint}>This usually doesn't take long.</Text>
        </View>
      ) : (
        <View style={styles.texts}>
          <Text style={[styles.heading, textStyle]} numberOfLines={1}>
            {isCompleted ? 'COMPLETED' : heading}
          </Text>
          {type === 'app_usage' ? (
            <UseTime activity={activity} app={app} isCompleted={isCompleted} style={textStyle} />
          ) : (
            <Text style={[styles.line, textStyle]} numberOfLines={2}>
              {challengeOf(activity)}
            </Text>
          )}
        </View>
      )}
      {hasPoints && type !== 'pending' && !props.isExpired && (
        <Points text={activity.pretty_points} isCompleted={isCompleted} isLimit={props.isLimit} />
      )}
    </View>
  );
}

/**
 * The line under the heading. The three named types have texts of their own, and the others show
 * challenge_title, or an empty line without one.
 */
function challengeOf({ challenge_type, challenge_title, ...activity }: ActivityModel) {
  switch (challenge_type) {
    case 'app_battle_challenge':
      // Before the first battle, with neither count set, this ends in "(0/3)".
      return `Complete 3 Battles (${activity.turns_count ?? 0}/${activity.turns_required ?? 3})`;
    case 'install_challenge':
      return 'Install and open an app';
    case 'survey_challenge':
      return 'Share your opinion!';
    default:
      return challenge_title ?? '';
  }
}

interface UseTimeProps {
  activity: ActivityModel;
  /**
   * Without an app there is no usage to subtract, so the full target is shown.
   */
  app?: InstalledApp;
  isCompleted: boolean;
  style: StyleProp<TextStyle>;
}

/**
 * Kept outside the component, so that each render hands useChecking the same array.
 */
const usageNews = [
  'Orbexa.Install.usage.updated',
  'OrbexaNetwork.getInstalledApps.complete',
] as const;

function UseTime({ activity, app, isCompleted, style }: UseTimeProps) {
  // Called before any return, as React needs the same hooks in the same order on each render.
  const isChecking = useChecking(usageNews, 3000);
  // A completed activity skips the dots, because its line doesn't depend on today's usage.
  if (isChecking && !isCompleted) {
    return <LoadingDots prepend="Checking" style={[styles.line, style]} />;
  }
  // A target in seconds. An incremental_usage of 0 counts as not set, and the network's normal
  // session length is used.
  const target = activity.incremental_usage || Lib.Orbexa.Network.targetSessionDuration();
  // Open activities show what is left of today, completed ones the whole target. The whole target
  // is rounded up and is at least 1 minute: 1200 seconds gives 20, 90 gives 2, and 0 still gives
  // 1.
  const minutes =
    app && !isCompleted
      ? usageToday(app, activity).minutesLeft
      : Math.max(1, Math.ceil(target / 60));
  return <Text style={[styles.line, style]}>Use for {minutes} min</Text>;
}

interface PointsProps {
  text: string;
  isCompleted: boolean;
  isLimit: boolean;
}

/**
 * Completed points are a plain "+" and number without the gold background. Only open ones can
 * carry "UP TO", so isLimit has no effect after completion.
 */
const Points = ({ text, isCompleted, isLimit }: PointsProps) =>
  isCompleted ? (
    <View style={styles.points}>
      <Text style={styles.number}>+{text}</Text>
    </View>
  ) : (
    <View style={[styles.points, styles.open]}>
      {isLimit && <Text style={styles.limit}>UP TO</Text>}
      <Text testID="Incentive Button Points" style={styles.number}>
        {text}
      </Text>
    </View>
  );

/**
 * Compares the color with the constants by exact string, so the same color written in another way
 * would get the white text. The light backgrounds get dark text without a shadow.
 */
function textStyleOn(color: string): TextStyle {
  if (color === Colors.offWhite) return { color: 'black' };
  if (color === Colors.gpGray || color === Colors.paleYellow) return { color: Colors.charcoal };
  // Any other color gets white text, and the soft shadow helps it stand out from the background.
  return {
    color: 'white',
    textShadowColor: 'rgba(0, 0, 0, 0.2)',
    textShadowOffset: { width: -1, height: 2 },
    textShadowRadius: 2,
  };
}

const styles = StyleSheet.create({
  row: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  icon: { width: 40, height: 40, marginLeft: 10 },
  flame: { marginHorizontal: 2 },
  rounded: { borderRadius: 8 },
  texts: { flex: 1, marginHorizontal: 10 },
  heading: { fontSize: 14, fontWeight: 'bold' },
  line: { fontSize: 13, lineHeight: 16 },
  pending: { fontSize: 16 },
  hint: { color: Colors.textGray, fontSize: 12 },
  points: { width: 90, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  open: { backgroundColor: Colors.gold },
  number: { color: Colors.brown, fontSize: 18, fontWeight: 'bold' },
  limit: { color: Colors.brown, fontSize: 10, fontWeight: 'bold' },
});
