/*
 * Tile for one group challenge. An open challenge shows its state through OpenChallenge, and a
 * press tracks it and leads to the place where it can be done. A completed one becomes a yellow
 * tile with the points earned, and a press opens ActivityModal. Days of use are a special case:
 * they have a generated title and may have to wait until available_at.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import type { Challenge } from '../../lib/records/offerRecords';
import { formatNumber, toPoints } from '../../lib/records/points';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { useSurveysOf } from '../../partners/surveys/useSurveyPartners';
import { Countdown } from '../../ui/Countdown';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { LoadingDots } from '../../ui/LoadingDots';
import { ProgressBar } from '../../ui/ProgressBar';
import { Text } from '../../ui/Text';
import { usageToday } from '../usageToday';
import { ActivityModal } from './ActivityModal';
import { installedAppOf } from './installedAppOf';
import { trackActivity } from './trackedActivity';

/** A challenge of the member's group, as the older feeds show it. */
export function OfferChallenge({ challenge }: { challenge: Challenge }) {
  // Also used in the testID and passed to ActivityModal, so tile and card show the same title.
  const title = titleOf(challenge);
  // Formatted once for both tiles, for the pill of an open challenge and for the large text of a
  // completed one.
  const points = `+${formatNumber(toPoints(challenge.total_points))}`;
  const isPending = challenge.challenge_type === 'pending';
  const isSurvey = challenge.challenge_type === 'survey_challenge';
  // Hooks must run on every render in the same order, so this is called for other types too, with
  // null instead of a provider. It also has to stay above the return for completed challenges.
  const openSurveys = useSurveysOf(isSurvey ? challenge.provider : null);

  const open = () => {
    // Comes before the checks below, so that a press on a pending challenge is tracked although it
    // opens nothing.
    trackActivity(challenge);
    if (isPending) return;
    // The type decides the destination, and each case returns, so exactly one is opened. Surveys,
    // battles and installs have places of their own that need no installed app.
    if (isSurvey) {
      openSurveys();
      return;
    }
    if (challenge.challenge_type === 'app_battle_challenge') {
      Lib.Router.goto('app_battle');
      return;
    }
    if (challenge.challenge_type === 'install_challenge') {
      Lib.Router.goto('more_apps');
      return;
    }
    // Reached by the remaining types, such as app_usage, which belong to an app.
    const app = installedAppOf(challenge);
    // Opens the app's offer. If the app isn't among the installed ones, the list of the member's
    // apps is the closest place to go.
    if (app) Lib.Router.goto('offer_detail', { offer: app.offer });
    else Lib.Router.goto('myapps', { source: 'offer_challenge' });
  };

  // Completion wins over the type, so even a survey or battle opens the card here instead of its
  // usual destination. These presses don't go through trackActivity.
  if (challenge.completed_at) {
    return (
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={0.3}
        testID={`${title} Challenge Complete`}
        onPress={() => Lib.Modals.component(<ActivityModal title={title} challenge={challenge} />)}
        style={[styles.tile, styles.completed]}
      >
        <Image source={{ uri: Assets.icon('star_yellow') }} style={styles.star} />
        <Text style={styles.earned}>
          <Text style={[styles.earned, styles.earnedPoints]}>{points}</Text> points earned!
        </Text>
      </TouchableOpacity>
    );
  }
  // A pending challenge keeps its tile but has no pill with points, since the app hasn't responded
  // yet.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.3}
      testID={`${title} Challenge`}
      onPress={open}
      style={styles.tile}
    >
      <OpenChallenge challenge={challenge} title={title} />
      {!isPending && (
        <View style={styles.pill}>
          <Text style={styles.points}>{points}</Text>
        </View>
      )}
    </TouchableOpacity>
  );
}

/**
 * Shows one of three texts: pending, waiting with a countdown, or the title. Pending and waiting
 * can't both be true, because waiting requires the type app_usage.
 */
function OpenChallenge({ challenge, title }: { challenge: Challenge; title: string }) {
  const { available_at, icon, incremental_usage } = challenge;
  const isPending = challenge.challenge_type === 'pending';
  // Only a normal day of use can wait. A challenge with incremental_usage shows its title and bar
  // even if available_at is still ahead.
  const isWaiting = isDayOfUse(challenge) && !TimeHelper.hasPassed(available_at);
  // May be missing, and the bar then gets no percent. The bar is only drawn for app_usage with an
  // incremental_usage, so it never appears together with the countdown.
  const app = installedAppOf(challenge);
  return (
    <>
      {icon && (
        <Image
          source={{ uri: icon }}
          style={[styles.icon, (isPending || isWaiting) && styles.dimmed]}
          imageStyle={styles.rounded}
        />
      )}
      <View style={styles.texts}>
        {isPending && (
          <>
            <LoadingDots prepend="Pending app response" style={styles.title} />
            <Text style={styles.hint}>This usually doesn't take long.</Text>
          </>
        )}
        {isWaiting && (
          <>
            <Text style={styles.title}>Come back in</Text>
            <Countdown end_at={available_at} append=" to continue" />
          </>
        )}
        {!isPending && !isWaiting && (
          <Text style={styles.title} numberOfLines={3}>
            {title}
          </Text>
        )}
        {challenge.challenge_type === 'app_usage' && Boolean(incremental_usage) && (
          <ProgressBar
            testID="OfferChallenge ProgressBar"
            percent={app && usageToday(app, challenge).percent}
            backgroundColor={Colors.lightGray}
            style={styles.bar}
          />
        )}
      </View>
    </>
  );
}

/** Whether a challenge requires a normal day of use. */
const isDayOfUse = ({ challenge_type, incremental_usage }: Challenge) =>
  challenge_type === 'app_usage' && !incremental_usage;

/**
 * A day of use is named after the network's target session length and ignores challenge_title.
 * Other challenges use their own title, or an empty string without one.
 */
const titleOf = (challenge: Challenge) =>
  isDayOfUse(challenge)
    ? Lib.Orbexa.Network.targetSessionDurationDisplayString('Use')
    : (challenge.challenge_title ?? '');

/**
 * A quarter of the screen's width less 30. On a screen 360 wide the icon is 60, and the tile is at
 * least 80 high, which leaves exactly the padding of 10 above and below the icon.
 */
const iconSize = Dimensions.SCREEN_WIDTH / 4 - 30;

const styles = StyleSheet.create({
  tile: {
    width: Dimensions.SCREEN_WIDTH - 60,
    minHeight: iconSize + 20,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    marginVertical: 5,
    padding: 10,
    backgroundColor: Colors.offWhite,
    borderRadius: 10,
    // The shadow makes the tile visible on a white card.
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.25)',
  },
  completed: { justifyContent: 'center', backgroundColor: Colors.paleYellow },
  star: { width: 60, height: 60, marginRight: 10 },
  earned: { fontSize: 24 },
  earnedPoints: { color: Colors.brown, fontWeight: 'bold' },
  icon: { width: iconSize, height: iconSize },
  dimmed: { opacity: 0.3 },
  rounded: { borderRadius: 10 },
  texts: { flex: 1, marginHorizontal: 10 },
  title: { color: Colors.navyBlue, fontSize: 16, fontWeight: 'bold' },
  hint: { color: Colors.textGray, fontSize: 12 },
  bar: { width: Dimensions.SCREEN_WIDTH / 3, height: 20 },
  pill: {
    width: 84,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.gold,
    borderRadius: 16,
  },
  points: { color: Colors.brown, fontSize: 16, fontWeight: 'bold' },
});
