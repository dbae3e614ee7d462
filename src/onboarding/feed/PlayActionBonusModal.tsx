/*
 * Shows a card about a goal that the member left the app for, and moves it through a small set of
 * stages. The hasPassed prop picks the first stage: a reminder to go back, or the question whether
 * the goal was reached. A "yes" is reported to the server and ends in a thank-you text or back at
 * the question, while a "no" offers ways to carry on. The handlers that leave the card close it
 * before they navigate or launch an app, and both the text and the buttons follow from the stage
 * alone.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import type { Activity } from '../../lib/records/ActivityModel';
import type { Challenge } from '../../lib/records/offerRecords';
import { storeTrackedActivity } from '../../offers/activities/trackedActivity';
import { YesOrNo } from '../../offers/activities/YesOrNo';
import { launchInstalledApp } from '../../offers/launchInstalledApp';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { ModalCard, ModalCardPicture } from '../../ui/ModalCard';
import { SettlingView } from '../../ui/SettlingView';
import { Text } from '../../ui/Text';

interface Props {
  /** The goal for which the member has left the app. */
  pab: Activity | Challenge;
  /** True when there was enough time to reach the goal. */
  hasPassed?: boolean;
}

/**
 * The 'asked' stage leads to 'reporting' on yes and to 'incomplete' on no. From 'reporting' the
 * card goes on to 'complete' when the server accepts the goal, or back to 'asked' when it doesn't.
 * The 'too early' stage has no regular way to the others; its buttons close the card.
 */
type Stage = 'too early' | 'asked' | 'reporting' | 'complete' | 'incomplete';

/** Sends the member back to the app of a goal, or asks whether the goal was reached. */
export function PlayActionBonusModal({ pab, hasPassed = false }: Props) {
  // The prop counts for the first render only, so a later change of hasPassed doesn't move a card
  // that is already open.
  const [stage, setStage] = useState<Stage>(hasPassed ? 'asked' : 'too early');
  // Looked up once, when the card mounts, so the buttons keep acting on the same app while the
  // card is open. The check for a title keeps an app without one from matching a goal whose
  // app_title is missing too.
  const [app] = useState(() =>
    Lib.Orbexa.Network.installedApps.find(({ title }) => title && title === pab.app_title),
  );

  const close = () => Lib.Modals.close();
  // The order matters: the card has to be closed before the router is asked, so that the answer is
  // about what lies below it.
  const goHome = () => {
    close();
    // A message or the end of the step may have opened below the card.
    if (!Lib.Router.showsAnnouncement()) Lib.Router.goHome();
  };
  // Without a matching installed app this just closes the card. Otherwise the goal is stored
  // before the launch, because the launch takes the member out of this app.
  const play = () => {
    close();
    if (!app) return;
    storeTrackedActivity(pab);
    launchInstalledApp(app);
  };
  // The session is deleted only if it may be cancelled; the member goes home in both cases.
  const giveUp = () => {
    if (Lib.InstallUsage.can_cancel_app_session()) Lib.InstallUsage.delete_app_session();
    goHome();
  };
  const openDetails = () => {
    close();
    if (app) Lib.Router.goto('offer_detail', { offer: app.offer });
    else Lib.Router.goto('myapps', { source: 'play_action_bonus_modal' });
  };
  // The stage changes before the request, which makes the yes and no buttons busy while the answer
  // is awaited. The developer link calls this too, so a refused report can move the card from 'too
  // early' or 'incomplete' to 'asked'.
  const reportGoal = async () => {
    setStage('reporting');
    const isAccepted = await Lib.Orbexa.Network.completeChallenge(pab.guid);
    setStage(isAccepted ? 'complete' : 'asked');
    if (isAccepted) return;
    const text = 'If the issue persists, please contact customer support.';
    Lib.Modals.alert(text, 'Something Went Wrong');
  };

  const title = <Text style={styles.bold}>{pab.challenge_title}</Text>;
  // The stages 'asked' and 'reporting' share a key, so the question stays mounted while its
  // buttons turn busy. A change to another stage gives a new key, and with it a new SettlingView.
  return (
    <ModalCard
      closeTestID="Close PlayActionBonusModal Button"
      testID="PlayActionBonusModal"
      style={styles.card}
    >
      <ModalCardPicture address={pab.icon ?? ''} width={80} height={80} />
      <Text role="heading" style={styles.title}>
        {stage === 'too early' ? 'Hmm, just checking in.' : 'Thanks for playing!'}
      </Text>
      {/* A double press must not hit the buttons that take the place of the pressed ones. */}
      <SettlingView key={stage === 'reporting' ? 'asked' : stage} style={styles.stage}>
        {stage === 'too early' ? (
          <>
            <Text style={styles.text}>
              It looks like you meant to {title} but that usually takes over 5 minutes. Return to
              the app to make sure that your points are awarded correctly.
            </Text>
            <AwesomeButton text="Return To App" style={styles.button} onPress={play} />
            <AwesomeButton
              text="Complete Later"
              theme="decline"
              style={styles.button}
              onPress={giveUp}
            />
          </>
        ) : stage === 'complete' ? (
          <>
            <Text style={styles.text}>
              Thank you for letting us know, we'll get that fixed for you momentarily.
            </Text>
            <AwesomeButton text="Continue" style={styles.button} onPress={goHome} />
          </>
        ) : (
          <>
            <Text style={styles.text}>
              Sometimes we don't hear back from apps for a bit. Did you complete the following goal?
            </Text>
            <Text style={styles.text}>{title}</Text>
            {stage === 'incomplete' ? (
              <>
                <AwesomeButton text="KEEP PLAYING" style={styles.button} onPress={play} />
                <AwesomeButton text="APP DETAILS" style={styles.button} onPress={openDetails} />
              </>
            ) : (
              <YesOrNo
                isBusy={stage === 'reporting'}
                onYes={reportGoal}
                onNo={() => setStage('incomplete')}
              />
            )}
          </>
        )}
      </SettlingView>
      {Lib.Member.isDeveloper() && stage !== 'complete' && (
        <Text style={styles.link} onPress={reportGoal}>
          [DEV] Complete Activity
        </Text>
      )}
    </ModalCard>
  );
}

const styles = StyleSheet.create({
  card: { paddingBottom: 15 },
  stage: { alignSelf: 'stretch', alignItems: 'center' },
  title: {
    marginVertical: 10,
    color: Colors.textBlue,
    fontSize: 22,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  text: { marginBottom: 10, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  bold: { fontSize: 16, fontWeight: 'bold' },
  button: { width: Dimensions.SCREEN_WIDTH - 80 },
  link: { marginTop: 10, color: Colors.darkened(Colors.blue), fontSize: 12 },
});
