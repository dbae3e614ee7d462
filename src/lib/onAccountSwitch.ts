import { Trigger } from './Trigger';

declare module './Trigger' {
  interface Events {
    /** Another account has taken the place of the former one. Listen with `onOtherAccount`. */
    'Member.replaced': undefined;
  }
}

/**
 * Forgets what belongs to an account when another one takes its place: after a sign-out, or when two
 * were joined. "Member.changed" also comes at each start, for the member of the last run.
 */
export const onAccountSwitch = (key: string, forget: () => void) =>
  Trigger.on('Member.replaced', key, forget, undefined, false, true);
