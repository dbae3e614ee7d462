import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { skipFirstReward } from '../onboarding/setup/skipFirstReward';
import { TestAppTransitionModal } from '../onboarding/setup/TestAppTransitionModal';

let isAsking = false;

/** A member who came over from the test app needs no first steps, and may get a bonus for the move. */
export async function welcomeFromTestApp(): Promise<void> {
  if (!handles.playerTransitionedFromTestApp || isAsking) return;
  isAsking = true;
  await (Lib.Config.isFeatureEnabled('reward_test_app_transition') ? reward() : skip());
  isAsking = false;
}

async function skip() {
  // Home may be this feed once more.
  handles.playerTransitionedFromTestApp = false;
  if ((await skipFirstReward()).member) Lib.Router.goHome();
}

async function reward() {
  const { bonus, error } = await Lib.Member.transitionFromTestApp();
  if (bonus) handles.playerTransitionedFromTestApp = false;
  if (bonus?.status === 'granted' && bonus.bonus_name === 'test_app_transition_bonus') {
    Lib.Modals.component(<TestAppTransitionModal bonusPoints={bonus.points_granted ?? 0} />);
  } else if (error) Lib.Member.handleErrors(error);
}
