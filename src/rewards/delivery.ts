import { withoutPlaceholders } from '../account/profile';
import { Lib } from '../lib/Lib';
import { addresseeOf, addressFields } from './draftOf';
import { kindOf } from './kindOf';
import type { Addressee, RedemptionDraft } from './records';

type Faults = Partial<Record<keyof Addressee, string>>;

const postOfficeBox = /\b[p]*(ost)*\.*\s*[o|0]*(ffice)*\.*\s*b[o|0]x\b/i;
export const allRequired = 'All Fields Required';
const noBoxes = 'Sorry. We do not deliver to P.O. Box addresses. Please enter a physical address.';

/** What keeps a parcel from its addressee, field by field. */
export function addressFaults(order: RedemptionDraft): Faults {
  const state = order.state === 'State' ? '' : order.state;
  const known = withoutPlaceholders({ ...addresseeOf(order), state });
  const faults: Faults = {};
  for (const field of addressFields) if (!known[field]) faults[field] = 'Required';
  if (postOfficeBox.test(order.address ?? '')) faults.address = noBoxes;
  return faults;
}

/** The same as the member is told; nothing when all is well. */
export function addressFault(order: RedemptionDraft): string | undefined {
  const faults = addressFaults(order);
  if (faults.address === noBoxes) return noBoxes;
  return Object.keys(faults).length ? allRequired : undefined;
}

/** Gift cards come by message. */
const isShipped = ({ prize_type, data = {} }: RedemptionDraft) =>
  ['Gear', 'Winner'].includes(prize_type ?? kindOf(data) ?? '');

/** Whether an order can arrive. While the server keeps the address to itself, only the server knows. */
export const canArrive = (order: RedemptionDraft) =>
  !isShipped(order) || (!order.address && Lib.JWT.isClosed()) || !addressFault(order);
