import { profileFields } from '../../account/profile';
import { Lib } from '../../lib/Lib';
import type { MemberRecord, PersonalData } from '../../lib/records/memberRecords';
import { toPoints } from '../../lib/records/points';
import { rememberAccount } from '../../lib/rememberAccount';
import { noResponseText, outcomeOf } from '../../lib/server/response';
import { Trigger } from '../../lib/Trigger';

declare module '../../lib/Trigger' {
  interface Events {
    sticker_order_complete: undefined;
  }
}

/** Only new members can order a sticker. */
export const mayOrderSticker = ({ redemption_count }: MemberRecord = Lib.Member.current) =>
  toPoints(redemption_count) < 2;

/** Saves the address and orders a sticker. Returns whether the server accepted the order. */
export async function orderSticker(person: PersonalData): Promise<boolean> {
  const { Member } = Lib;
  const isSameAccount = rememberAccount();
  const address = Object.fromEntries(profileFields.map((field) => [field, person[field]]));
  const profile = await Member.update(address);
  if (!isSameAccount()) return false;
  if (!profile) return refuse();
  if (profile.error) Member.handleErrors(profile.error);
  return sendStickerOrder(address);
}

/** Orders a sticker without saving the address. */
export async function sendStickerOrder(person: PersonalData): Promise<boolean> {
  const { Event, Member, Remote, Targeting } = Lib;
  const { id: member_id, player_id } = Member.current;
  const sticker_order = { ...person, member_id, player_id };
  const response = await Remote.post('/api/v1/sticker_orders.json', { sticker_order });
  const { isAccepted, reason } = outcomeOf(response);
  // The member has ordered one before, which counts as well.
  if (!isAccepted && !reason.includes('Player has already been taken')) return refuse(reason);
  Event.track('sticker_order_complete');
  Trigger.fire('sticker_order_complete');
  Targeting.load();
  return true;
}

function refuse(reason?: string) {
  Lib.Member.handleErrors(reason || noResponseText);
  return false;
}
