import { withoutPlaceholders } from '../account/profile';
import { Lib } from '../lib/Lib';
import { addresseeOf, addressFields } from './draftOf';
import { kindOf } from './kindOf';
import type { Addressee, RedemptionDraft } from './records';

type AddressErrors = Partial<Record<keyof Addressee, string>>;

const postOfficeBox = /\b[p]*(ost)*\.*\s*[o|0]*(ffice)*\.*\s*b[o|0]x\b/i;
export const allRequired = 'All Fields Required';
const noPostOfficeBoxes =
  'Sorry. We do not deliver to P.O. Box addresses. Please enter a physical address.';

/** Checks the address of an order. Returns an error for each field that is missing or wrong. */
export function addressErrors(order: RedemptionDraft): AddressErrors {
  const state = order.state === 'State' ? '' : order.state;
  const known = withoutPlaceholders({ ...addresseeOf(order), state });
  const errors: AddressErrors = {};
  for (const field of addressFields) if (!known[field]) errors[field] = 'Required';
  if (postOfficeBox.test(order.address ?? '')) errors.address = noPostOfficeBoxes;
  return errors;
}

/** Returns one message for all errors in the address; undefined when there are none. */
export function addressError(order: RedemptionDraft): string | undefined {
  const errors = addressErrors(order);
  if (errors.address === noPostOfficeBoxes) return noPostOfficeBoxes;
  return Object.keys(errors).length ? allRequired : undefined;
}

/** Whether the order needs an address. Gift cards are delivered in the app. */
const isShipped = ({ prize_type, data = {} }: RedemptionDraft) =>
  ['Gear', 'Winner'].includes(prize_type ?? kindOf(data) ?? '');

/** Whether an order can be delivered. While personal data is closed, only the server knows the address. */
export const canBeDelivered = (order: RedemptionDraft) =>
  !isShipped(order) || (!order.address && Lib.JWT.isClosed()) || !addressError(order);
