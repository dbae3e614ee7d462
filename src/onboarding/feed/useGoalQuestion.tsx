import { useEffect, useRef } from 'react';
import { Lib } from '../../lib/Lib';
import type { Challenge } from '../../lib/records/offerRecords';
import { useIsMounted } from '../../lib/rendering/useIsMounted';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { wait } from '../../lib/time/wait';
import { storeBegunActivity, takeTrackedActivity } from '../../offers/activities/trackedActivity';
import { whenModalsAreFree } from '../../ui/whenModalsAreFree';
import { PlayActionBonusModal } from './PlayActionBonusModal';

/** The group is loaded again after a return to the app, which takes a moment. */
const loadingTime = 2000;

/**
 * Asks a new member who returns from an app whether they have reached the goal there. `challenges` is
 * undefined until the group has been loaded.
 */
export function useGoalQuestion(challenges?: readonly Challenge[]) {
  const latest = useRef(challenges);
  latest.current = challenges;
  const isMounted = useIsMounted();

  const ask = async (delay: number) => {
    if (!Lib.Member.isOnboarding()) return;
    const { pab, check_at } = takeTrackedActivity() ?? {};
    if (!pab) return;
    Lib.Modals.closeAll();
    // We count the time for these goals ourselves, so there is nothing to ask.
    if (pab.incremental_usage) return;
    await wait(delay);
    whenModalsAreFree(() => {
      const goal = latest.current?.find(
        ({ challenge_title }) => challenge_title === pab.challenge_title,
      );
      // The group may have been completed and replaced meanwhile.
      const isPaid = latest.current && (!goal || goal.completed_at);
      if (isPaid || !isMounted.current) return;
      const hasPassed = TimeHelper.hasPassed(check_at);
      Lib.Modals.component(<PlayActionBonusModal pab={pab} hasPassed={hasPassed} />);
    });
  };

  useTrigger('Orbexa.Install.opened', storeBegunActivity);
  useTrigger('App.resume', () => ask(loadingTime));
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, on mount
  useEffect(() => {
    ask(0);
  }, []);
}
