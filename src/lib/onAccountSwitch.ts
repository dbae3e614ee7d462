import { Trigger } from './Trigger';

declare module './Trigger' {
  interface Events {
    /** Another account has replaced the previous one. Listen with `onAccountSwitch`. */
    'Member.replaced': undefined;
  }
}

/**
 * Calls back when another account replaces the current one, after a sign-out or a merge of two accounts, to
 * delete what belongs to it. ("Member.changed" also fires at each start, for the same member.)
 */
export const onAccountSwitch = (key: string, forget: () => void) =>
  Trigger.on('Member.replaced', key, forget, undefined, false, true);
