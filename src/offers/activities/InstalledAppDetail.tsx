/*
 * Page of one installed app. installedAppState turns the app and isRemoved into a state, and that
 * state decides the main button's look, label and action and which sections appear. The notices,
 * the request for usage access and the developers' line depend on the app and isRemoved as well.
 * The point breakdown is shown in every state.
 */
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import { installedAppState } from '../installedAppState';
import { launchInstalledApp } from '../launchInstalledApp';
import { OfferPointsDetail } from '../OfferPointsDetail';
import { ActivityDetailsList } from './ActivityDetailsList';
import { DailyActivitiesList } from './DailyActivitiesList';
import { ProgressToday } from './ProgressToday';
import { useNeedsUsageAccess } from './useNeedsUsageAccess';

interface Props {
  app: InstalledApp;
  /** The app is no longer on the phone. */
  isRemoved: boolean;
}

/** An installed app: today's use, a button to open it, its activities and its points. */
export function InstalledAppDetail({ app, isRemoved }: Props) {
  // Only leads to a request while the app is on the phone, since a removed app has no use left to
  // measure.
  const needsAccess = useNeedsUsageAccess();
  // Label, theme and action of the button come from this one object, so they can't contradict each
  // other. A new kind of button needs its press handled below too.
  const state = installedAppState(app, isRemoved);
  // Besides "support" and "launch", any other press value leaves the page.
  const press = () => {
    // Leaving goes back if there is a screen below this one. With a single entry on the stack, as
    // when the page was opened directly, there is nothing to go back to and it goes home.
    if (state.press === 'support') Lib.Zendesk.startChat();
    else if (state.press === 'launch') launchInstalledApp(app);
    else if (Lib.Router.getNavStack().length > 1) Lib.Router.back();
    else Lib.Router.goHome();
  };
  // The two notices are independent, so an app that is removed and also not usable shows both, one
  // above the other.
  return (
    <View style={styles.column}>
      {needsAccess && !isRemoved && <Lib.RequestUsageStatsPermissions />}
      {state.hasProgress && <ProgressToday installedApp={app} />}
      {!state.isUsable && (
        <Notice
          title="This app was not sponsor approved"
          text="We cannot continue to reward any more points for this app. We will remove the icon after a week. If you have any questions please contact support."
        />
      )}
      {isRemoved && (
        <Notice
          title="Unable to track this app."
          text="We noticed that this app was removed from your device. This breaks your rewards tracking (even if you reinstall it) and we are unable to award additional points for this app. If you have questions about how to avoid this in the future please tap the Customer Support button below."
        />
      )}
      <AwesomeButton theme={state.theme} text={state.label} onPress={press} />
      {Lib.Member.isDeveloper() && <DevEnd app={app} isRemoved={isRemoved} />}
      {state.hasActivities && <ActivityDetailsList installedApp={app} inactive={isRemoved} />}
      {state.hasDailyActivities && <DailyActivitiesList installedApp={app} />}
      <View style={styles.breakdown}>
        <OfferPointsDetail title="Point Breakdown" point_potential={app.point_potential} />
      </View>
    </View>
  );
}

const Notice = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.notice}>
    <Text style={[styles.title, { color: Theme.text() }]}>{title}</Text>
    <Text style={[styles.text, { color: Theme.text() }]}>{text}</Text>
  </View>
);

/**
 * Tells developers when the app disappears from the lists: after ten days without the sponsor's approval,
 * or a week after it was uninstalled.
 */
function DevEnd({ app, isRemoved }: Pick<Props, 'app' | 'isRemoved'>) {
  // Approval selects both the start and the length. An unconfirmed app created on a Monday is
  // hidden after the Thursday of the following week, ten days later. A confirmed app uninstalled
  // on a Monday is hidden after the next Monday.
  const [from, days] = app.confirmed_at ? [app.uninstalled_at, 7] : [app.created_at, 10];
  // No line without a start date, nor for a confirmed app that is still on the phone, as it has no
  // end. An unconfirmed app gets one whether it is removed or not.
  if (!from || (app.confirmed_at && !isRemoved)) return null;
  const end = TimeHelper.add(new Date(from), days, 'days').toString();
  return (
    <Text style={[styles.dev, { color: Theme.text() }]}>
      [DEV] This app will be hidden after {end}
    </Text>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', alignItems: 'center' },
  notice: { width: Dimensions.SCREEN_WIDTH - 60, marginVertical: 15 },
  title: { marginBottom: 8, fontSize: 18, fontWeight: 'bold', textAlign: 'center' },
  text: { fontSize: 16, lineHeight: 22, textAlign: 'center' },
  dev: { fontSize: 11 },
  breakdown: { width: Dimensions.SCREEN_WIDTH - 60 },
});
