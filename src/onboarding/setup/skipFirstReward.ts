import { Lib } from '../../lib/Lib';
import type { MemberRecord } from '../../lib/records/memberRecords';
import { isAccepted, outcomeOf } from '../../lib/server/response';
import { Trigger } from '../../lib/Trigger';

declare module '../../lib/Trigger' {
  interface Events {
    /** Fires when the member keeps their points instead of ordering the first gift card. */
    skipped_initial_redemption: undefined;
  }
}

interface Outcome {
  /** The member's new record, which leads to another home screen. */
  member?: MemberRecord | null;
  /** The reason of a refusal, if the server gives one. */
  reason?: string;
}

/** Lets the member keep their points instead of ordering the first gift card. */
export async function skipFirstReward(): Promise<Outcome> {
  const response = await Lib.Member.skipOnboarding();
  if (!isAccepted(response)) return { reason: outcomeOf(response).reason };
  Trigger.fire('skipped_initial_redemption');
  return { member: await Lib.Member.load() };
}
