/*
 * Card for one activity of an installed app, driven by a single completion state. The state starts
 * as "asked" or undefined and moves on through reportGoal or decline. It selects the text in
 * ActivityExplanation, decides whether ActivityProgress is shown, and picks the button below. An
 * undefined state is the plain card with progress and "Play Now".
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Assets } from '../../account/Assets';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import type { ActivityModel } from '../../lib/records/ActivityModel';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import { useViewed } from '../../lib/tracking/useViewed';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { SVG } from '../../ui/icons/SVG';
import { ModalCard } from '../../ui/ModalCard';
import { SettlingView } from '../../ui/SettlingView';
import { Text } from '../../ui/Text';
import { launchInstalledApp } from '../launchInstalledApp';
import { ActivityExplanation } from './ActivityExplanation';
import { ActivityProgress } from './ActivityProgress';
import { completeByHand } from './completeByHand';
import { DevActivityDetails } from './DevActivityDetails';
import { YesOrNo } from './YesOrNo';

interface Props {
  installedApp: InstalledApp;
  activity: ActivityModel;
}

/**
 * The member's answer to whether a goal was reached: "asked" before the answer, "reporting" until the
 * server has responded to a yes.
 */
export type Completion = 'asked' | 'declined' | 'reporting' | 'reported' | 'refused';

/** Explains an activity of an installed app, shows its progress, and opens the app. */
export function ActivityDetailsModal({ installedApp, activity }: Props) {
  const { challenge_type, challenge_title, guid } = activity;
  // A missing type becomes an empty string, so tracking, the star icon and its fill get a string
  // in every case.
  const type = challenge_type ?? '';
  // Decided once, when the card mounts, so a later change of the activity doesn't bring up the
  // question. For example, an uncompleted goal with post_ttc set and no daily_cap qualifies if the
  // skip tracker agrees, while the same goal with a daily_cap of 3 is never asked about.
  const [completion, setCompletion] = useState<Completion | undefined>(() =>
    isOverdue(activity) && Lib.ActivitySkipTracker.canDisplay(activity, installedApp)
      ? 'asked'
      : undefined,
  );
  // The fallback id 0 is for tracking only. completeByHand gets installedApp.id as it is.
  useViewed('orbexa_challenge_selected', { type, id: installedApp.id ?? 0 });

  const close = () => Lib.Modals.close();
  // Closes first, so that the card isn't still on screen when the app is launched.
  const play = () => {
    close();
    launchInstalledApp(installedApp);
  };
  // Runs for a "yes" and also for the developers' link in DevActivityDetails. From there it can
  // start in any state the link is shown in, even for an activity that was never asked about.
  const reportGoal = async () => {
    // Set before the request, so that YesOrNo is busy while the answer is on its way.
    setCompletion('reporting');
    const isAccepted = await completeByHand({ installedAppId: installedApp.id, guid });
    // The result decides the next button: "reported" offers "Close", "refused" offers customer
    // support.
    setCompletion(isAccepted ? 'reported' : 'refused');
  };
  // Stores the "no" in the same tracker that canDisplay consults when a card is opened. The state
  // change swaps the question for "Play Now" at once.
  const decline = () => {
    setCompletion('declined');
    Lib.ActivitySkipTracker.set(activity, installedApp);
  };
  const askSupport = () => {
    // Otherwise the help desk would open behind the card.
    close();
    Lib.Zendesk.startChat('activity_details_modal');
  };

  const renderButtons = () => {
    switch (completion) {
      // Both states render the same YesOrNo, so it stays in place and only its isBusy changes when
      // the answer is sent.
      case 'asked':
      case 'reporting':
        return <YesOrNo isBusy={completion === 'reporting'} onYes={reportGoal} onNo={decline} />;
      case 'refused':
        return (
          <AwesomeButton
            text="Contact Customer Support"
            theme="blue"
            style={styles.button}
            onPress={askSupport}
          />
        );
      case 'reported':
        return <AwesomeButton text="Close" style={styles.button} onPress={close} />;
      // Covers undefined, where nothing was asked, and "declined".
      default:
        return <AwesomeButton text="Play Now" style={styles.button} onPress={play} />;
    }
  };

  // Serves as the key of SettlingView. Going from "asked" to "reporting" keeps the key "true", so
  // the buttons stay mounted. Going on to "reported", "refused" or "declined" changes it to
  // "false", and React mounts a new SettlingView for the new button.
  const isAsking = completion === 'asked' || completion === 'reporting';
  return (
    <ModalCard
      closeTestID="Close ActivityDetailsModal Button"
      testID={`${challenge_title} Activity Details Modal`}
      style={styles.card}
    >
      <SVG
        name={Assets.activityStarIcon(type)}
        fills={Colors.activityStarFill(type)}
        height={100}
        width={type === 'initial_purchase' ? 70 : 85}
        style={styles.star}
      />
      <Text role="heading" style={styles.title}>
        {challenge_title}
      </Text>
      <ActivityExplanation activity={activity} app={installedApp} completion={completion} />
      {!completion && <ActivityProgress activity={activity} app={installedApp} />}
      {/* After an answer, another button takes the place of the pressed one. */}
      <SettlingView key={String(isAsking)} style={styles.buttons}>
        {renderButtons()}
      </SettlingView>
      {Lib.Member.isDeveloper() && completion !== 'refused' && (
        <DevActivityDetails activity={activity} complete={reportGoal} />
      )}
    </ModalCard>
  );
}

/** Whether the app should have reported the goal by now. */
const isOverdue = ({ challenge_type, daily_cap, is_completed, post_ttc }: ActivityModel) =>
  challenge_type === 'goal' && (daily_cap ?? 0) <= 1 && !is_completed && Boolean(post_ttc);

const styles = StyleSheet.create({
  card: { paddingBottom: 15 },
  star: { marginTop: -40 },
  title: {
    marginTop: 10,
    marginHorizontal: 20,
    color: Colors.textBlue,
    fontSize: 22,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  buttons: { alignSelf: 'stretch' },
  button: { width: Dimensions.SCREEN_WIDTH - 80 },
});
