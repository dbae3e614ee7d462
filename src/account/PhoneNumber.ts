import { TestMode } from '../lib/edition/TestMode';
import { Lib } from '../lib/Lib';
import type { MemberRecord, PhoneVerificationStatus } from '../lib/records/memberRecords';
import { rememberAccount } from '../lib/rememberAccount';
import { ActiveResource } from '../lib/server/ActiveResource';
import { flushBeforeAccountSwitch } from '../lib/server/outbox';
import {
  hasClearOutcome,
  isAcknowledged,
  isOutcomeUnknown,
  noResponseText,
  type ServerResponse,
} from '../lib/server/response';
import { sendOnce } from '../lib/server/sendOnce';
import { Trigger } from '../lib/Trigger';
import type { MemberReply } from './memberReply';

declare module '../lib/Trigger' {
  interface Events {
    'PhoneNumber.confirmed': undefined;
    'PhoneNumber.merged': undefined;
    'PhoneNumber.reverified': undefined;
  }
}

/** The result of checking a code or a last name. */
export interface CheckResult {
  success?: boolean;
  jwt?: string;
  errors?: string[];
  phone_verification_status?: PhoneVerificationStatus;
}

interface VerificationReply {
  member?: MemberReply | null;
  meta?: CheckResult | null;
}

export interface VerificationResult extends CheckResult {
  member: MemberRecord;
}

const notVerified = 'We were unable to verify your account.';
const notMerged =
  "We're sorry but we were unable to merge your accounts. Please contact customer support for assistance.";

/** Tiles hide on these events. The delay lets the member read the confirmation first. */
const announceLater = (event: 'PhoneNumber.confirmed' | 'PhoneNumber.merged') =>
  setTimeout(() => Trigger.fire(event), 2000);

/** The member's phone number, which is verified with a code from a text message. */
export class PhoneNumber extends ActiveResource {
  static className = 'PhoneNumber';
  static override get remote() {
    return Lib.Remote;
  }
  static override base_route = '/api/v1/phone_numbers';

  static send_code(phone_number: string) {
    return Lib.Remote.post(`${PhoneNumber.base_route}/send_code`, { phone_number });
  }

  /** Returns null when no server has checked the code. */
  static async confirm(
    phone_number: string,
    confirmation_code: string,
  ): Promise<VerificationResult | null> {
    const path = '/api/v3/phone_numbers/confirm';
    const isSameAccount = rememberAccount();
    const response = await Lib.Remote.post<VerificationReply>(path, {
      phone_number,
      confirmation_code,
    });
    return isSameAccount() ? resultOf(response) : null;
  }

  /** Like `confirm`, but also tells the member when the code is wrong. */
  static async confirm_number(
    code: string,
    phoneNumber: string | null | undefined,
  ): Promise<VerificationResult | null> {
    if (!phoneNumber) {
      Lib.Modals.alert("We don't have a phone number for you...", 'No Phone Number');
      return null;
    }
    const result = await PhoneNumber.confirm(phoneNumber, code);
    if (result?.success) {
      Lib.Event.track('phone_number_confirmed');
      if (result.jwt) {
        Lib.JWT.set(result.jwt);
        Lib.JWT.setAuthorizedStatus(result);
      }
      Lib.Member.load();
      announceLater('PhoneNumber.confirmed');
    } else if (result) {
      Lib.Modals.alert(result.errors?.[0] ?? notVerified, 'Not Confirmed');
    }
    return result;
  }

  /** Merges this account into the one that has the number already, if the last name is right. */
  static async confirmMerge(last_name: string): Promise<VerificationReply> {
    const { id } = Lib.Member.current;
    await flushBeforeAccountSwitch();
    const response = await sendOnce<VerificationReply>(
      `merge ${id}`,
      () => Lib.Remote.post('/api/v3/phone_numbers/merge', { last_name }),
      () => findMerged(id),
    );
    if (!response) {
      Lib.Modals.alert(
        `We could not find out whether your accounts are merged. ${noResponseText}`,
        'Error',
      );
      return {};
    }
    const { member, meta } = response.body ?? {};
    Lib.JWT.set(meta?.jwt);
    if (meta?.success) {
      Lib.Modals.alert("We have merged your accounts and you're good to go.", 'Success!');
      Lib.Event.track('phone_number_confirmed');
      if (member) switchAccount(member);
    } else {
      const reason = hasClearOutcome(response) ? notMerged : noResponseText;
      Lib.Modals.alert(meta?.errors?.[0] ?? reason, 'Failed To Merge Accounts');
    }
    return { member, meta };
  }

  /** Texts a new code to a number that was verified before. */
  static send_verification_code() {
    return Lib.Remote.post<CheckResult>('/api/v3/phone_numbers/send_verification_code');
  }

  /** Checks a code from `send_verification_code`. The right one gives access to orders and personal data. */
  static async reverify(verification_code: string): Promise<VerificationResult | null> {
    const path = '/api/v3/phone_numbers/reverify';
    const isSameAccount = rememberAccount();
    const response = await Lib.Remote.post<VerificationReply>(path, { verification_code });
    const result = isSameAccount() ? resultOf(response) : null;
    if (!result) return null;
    if (!result.success && !result.errors?.length) result.errors = [notVerified];
    if (result.success) Lib.JWT.set(result.jwt);
    Lib.JWT.setAuthorizedStatus(result, response);
    if (result.success) {
      Lib.Event.track('account_authenticated');
      Trigger.fire('PhoneNumber.reverified');
    }
    return result;
  }

  /** Texts the code that connects an existing account to this phone. Returns null without a response. */
  static async connect(fields: { phone_number: string; last_name: string }) {
    const response = await Lib.Remote.post<CheckResult>(
      `${PhoneNumber.base_route}/connect`,
      fields,
    );
    return isAcknowledged(response) ? (response.body ?? {}) : null;
  }

  /** Returns null when no server has checked the code. */
  static confirm_connect(confirmation_code: string) {
    const path = `${PhoneNumber.base_route}/confirm_connect`;
    return checkResultOf(Lib.Remote.post<CheckResult>(path, { confirmation_code }));
  }

  /** Formats ten digits as "(206) 123-4567". Any other text stays as it is. */
  static format(number?: string | number | null): string {
    const text = String(number ?? '');
    const parts = /^(1)?(\d{3})(\d{3})(\d{4})$/.exec(text);
    if (!parts) return text;
    const [, country, area, exchange, line] = parts;
    return `${country ? '+1 ' : ''}(${area}) ${exchange}-${line}`;
  }
}

/** Returns null when no server has checked the code, for example because of an outage. */
function resultOf(response: ServerResponse<VerificationReply>): VerificationResult | null {
  if (!response.body || isOutcomeUnknown(response)) return null;
  const { member, meta } = response.body;
  return { member: member ?? {}, ...meta };
}

async function checkResultOf(
  request: Promise<ServerResponse<CheckResult>>,
): Promise<CheckResult | null> {
  const response = await request;
  return hasClearOutcome(response) ? (response.body ?? {}) : null;
}

/** Looks up whether the accounts were merged: from then on, the phone belongs to the other account. */
async function findMerged(id: MemberRecord['id']): Promise<VerificationReply | null | undefined> {
  const member = await Lib.Member.load();
  if (!member) return undefined;
  if (member.id === id) return null;
  const { phone_verification_status } = member;
  return { member, meta: { success: true, phone_verification_status } };
}

function switchAccount(member: MemberReply) {
  if (TestMode.testing) {
    const { first_name, last_name, phone_number, confirmed_phone_number } = member;
    Lib.Persona.setPII({ first_name, last_name, phone_number, confirmed_phone_number });
  }
  Lib.Member.set(member);
  // The response lacks the tiles of the other account.
  Lib.Member.load();
  announceLater('PhoneNumber.merged');
}
