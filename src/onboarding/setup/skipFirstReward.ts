import { Lib } from '../../lib/Lib';
import type { MemberRecord } from '../../lib/records/memberRecords';
import { outcomeOf } from '../../lib/server/response';
import { Trigger } from '../../lib/Trigger';

declare module '../../lib/Trigger' {
  interface Events {
    /** The member goes on without a gift card. */
    skipped_initial_redemption: undefined;
  }
}

interface Outcome {
  /** Their record tells what home is from then on. */
  member?: MemberRecord | null;
  /** What the server has against it, if it says so. */
  reason?: string;
}

/** Lets the member keep their points. */
export async function skipFirstReward(): Promise<Outcome> {
  const response = await Lib.Member.skipOnboarding();
  const { reason } = outcomeOf(response);
  if (response.failed || reason) return { reason };
  Trigger.fire('skipped_initial_redemption');
  return { member: await Lib.Member.load() };
}
