import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import type { ActivityModel } from '../../lib/records/ActivityModel';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { useSurveysOf } from '../../partners/surveys/useSurveyPartners';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { pressOnce } from '../../ui/pressOnce';
import { ActivityRow } from './ActivityRow';
import { activityColor, isDoneHere } from './activityKinds';
import { CompletionQuestion } from './CompletionQuestion';
import { completeByHand } from './completeByHand';
import { installedAppOf } from './installedAppOf';
import { openActivity } from './openActivity';

export interface ActivityButtonProps {
  activity: ActivityModel;
  /** The activity can be done several times a day. */
  max?: boolean;
  /** Identifies the row within its list. */
  listKey?: string;
  /** The analytics event to send at each press. */
  eventName?: string;
  /** The activity belongs to the member's group of challenges. */
  isGrouped?: boolean;
  /** The group of challenges has expired. */
  isExpired?: boolean;
  /** What a press opens: the app, or a card with details. */
  modalType?: 'activity' | 'details';
  testID?: string;
}

/** An activity that earns points. A press opens the place where it is done. */
export function ActivityButton({
  activity,
  max = false,
  listKey = 'ActivityButton',
  eventName = '',
  isGrouped = false,
  isExpired = false,
  modalType = 'activity',
  testID = 'ActivityButton',
}: ActivityButtonProps) {
  const { challenge_type: type, guid, post_ttc } = activity;
  const hasDetails = modalType === 'details';
  const [isAnswered, setAnswered] = useState(false);
  const isReported = useIsReported(guid);
  const openSurveys = useSurveysOf(type === 'survey_challenge' ? activity.provider : null);
  const app = type === 'app_battle_challenge' ? undefined : installedAppOf(activity);
  const isCompleted = isReported || activity.is_completed;
  const isAsking =
    post_ttc &&
    app &&
    !isCompleted &&
    !isAnswered &&
    !isExpired &&
    !(isGrouped && Lib.Member.isOnboarding()) &&
    Lib.ActivitySkipTracker.canDisplay(activity, app);

  const press = () => {
    if (type === 'pending') return;
    const id = app?.id ?? activity.app_id;
    if (eventName) Lib.Event.track(eventName, id ? { type, id } : { type });
    if (type === 'app_battle_challenge') Lib.Router.goto('app_battle');
    else if (type === 'install_challenge') Lib.Router.goto('more_apps');
    else if (type === 'survey_challenge') openSurveys();
    else openActivity(activity, { isCompleted, isGrouped, hasDetails });
  };

  const complete = async () => {
    // The question is hidden from now on, even if the report fails.
    setAnswered(true);
    // In a group, the goal has another ID, so it is found by its title.
    const bonus = app?.bonuses?.find(({ title }) => title === activity.challenge_title);
    const bonusId = isGrouped ? bonus?.offer_bonus_id : undefined;
    if (await completeByHand({ installedAppId: app?.id, guid, bonusId })) return;
    const text = 'If the issue persists, please contact customer support.';
    Lib.Modals.alert(text, 'Something Went Wrong');
  };

  const color = activityColor(activity, { isCompleted, isExpired, max });
  return (
    <View testID={listKey} style={styles.container}>
      <AwesomeButton
        testID={testID}
        colorOf={() => color}
        disabled={isExpired}
        onPress={() => pressOnce(press)}
        containerStyle={styles.button}
      >
        <ActivityRow
          activity={activity}
          app={app}
          color={color}
          isCompleted={isCompleted}
          isExpired={isExpired}
          isLimit={(max && type !== 'app_usage') || isDoneHere(type)}
          isNamedByKind={hasDetails || isDoneHere(type)}
        />
      </AwesomeButton>
      {isAsking && (
        <CompletionQuestion
          onYes={() => pressOnce(complete)}
          onNo={() => pressOnce(() => Lib.ActivitySkipTracker.set(activity, app))}
        />
      )}
    </View>
  );
}

/** True from the member's report until the apps are loaded again, because the server decides from then on. */
function useIsReported(guid: string | null) {
  const [isReported, setReported] = useState(false);
  useTrigger(`Activity.${guid ?? ''}.manually_completed`, () => setReported(true));
  useTrigger('OrbexaNetwork.getInstalledApps.complete', () => setReported(false));
  return isReported;
}

const styles = StyleSheet.create({
  container: { width: Dimensions.SCREEN_WIDTH - 60, maxWidth: '100%', alignSelf: 'center' },
  button: { marginTop: 0 },
});
