import { useEffect, useRef } from 'react';
import { Lib } from '../../lib/Lib';
import type { Challenge } from '../../lib/records/offerRecords';
import { useIsShown } from '../../lib/rendering/useIsShown';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { wait } from '../../lib/time/wait';
import { storeBegunActivity, takeTrackedActivity } from '../../offers/activities/trackedActivity';
import { whenModalsAreFree } from '../../ui/whenModalsAreFree';
import { PlayActionBonusModal } from './PlayActionBonusModal';

/** By then the group has been loaded anew, and a goal that was paid meanwhile is known. */
const patience = 2000;

/** Asks a new member who comes back from an app whether they have reached the goal there. */
export function useGoalQuestion(challenges: readonly Challenge[]) {
  const latest = useRef(challenges);
  latest.current = challenges;
  const isShown = useIsShown();

  const ask = async (delay: number) => {
    if (!Lib.Member.isOnboarding()) return;
    const { pab, check_at } = takeTrackedActivity() ?? {};
    if (!pab) return;
    Lib.Modals.closeAll();
    // More time in an app is counted as it passes.
    if (pab.incremental_usage) return;
    await wait(delay);
    whenModalsAreFree(() => {
      const isPaid = latest.current.some(
        ({ challenge_title, completed_at }) =>
          completed_at && challenge_title === pab.challenge_title,
      );
      if (isPaid || !isShown.current) return;
      const hasPassed = TimeHelper.hasPassed(check_at);
      Lib.Modals.component(<PlayActionBonusModal pab={pab} hasPassed={hasPassed} />);
    });
  };

  useTrigger('Orbexa.Install.opened', storeBegunActivity, { skipIfFired: true });
  useTrigger('App.resume', () => ask(patience), { skipIfFired: true });
  // biome-ignore lint/correctness/useExhaustiveDependencies: when it shows
  useEffect(() => {
    ask(0);
  }, []);
}
