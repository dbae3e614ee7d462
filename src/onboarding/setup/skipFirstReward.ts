import { Debug } from '../../lib/Debug';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';

declare module '../../lib/Trigger' {
  interface Events {
    /** The member goes on without a gift card. */
    skipped_initial_redemption: undefined;
  }
}

/** Lets the member keep their points. Answers the record that tells what home is from then on. */
export async function skipFirstReward() {
  Debug.log('onboarding:skip_prize', await Lib.Member.skipOnboarding());
  Trigger.fire('skipped_initial_redemption');
  return Lib.Member.load();
}
