import { Lib } from '../lib/Lib';
import { Store } from '../lib/Store';
import { outbox } from '../lib/server/outbox';
import { skipFirstReward } from '../onboarding/setup/skipFirstReward';
import { TestAppTransitionModal } from '../onboarding/setup/TestAppTransitionModal';

/** Claims the bonus for the move, or only skips the first reward. */
const steps = outbox<'bonus' | 'skip'>('move from the test app', {
  send: (step, isRepeated) => (step === 'bonus' ? claimBonus(isRepeated) : skip()),
});

/** Members who come from the test app skip the first steps, and may get a bonus for the move. */
export const TestAppMove = {
  welcome() {
    if (!Store.get('AppsFlyer.isFromTestApp', false)) return;
    steps.add(Lib.Config.isFeatureEnabled('reward_test_app_transition') ? 'bonus' : 'skip');
    Store.rm('AppsFlyer.isFromTestApp');
  },

  /** Skips the first reward. The member's home changes as soon as the server has accepted it. */
  skipFirstReward: () => steps.add('skip'),
};

async function claimBonus(isRepeated: boolean): Promise<boolean | undefined> {
  const { bonus, error } = await Lib.Member.transitionFromTestApp();
  if (!bonus && !error) return undefined;
  if (bonus?.status === 'granted' && bonus.bonus_name === 'test_app_transition_bonus') {
    Lib.Modals.component(<TestAppTransitionModal bonusPoints={bonus.points_granted ?? 0} />);
  } else if (error) Lib.Member.handleErrors(error);
  // The bonus was granted before, but the response was lost.
  else if (isRepeated) steps.add('skip');
  return !error;
}

async function skip(): Promise<boolean | undefined> {
  const { member, reason } = await skipFirstReward();
  return reason ? false : Boolean(member) || undefined;
}
