import { ActiveResource } from '../lib/ActiveResource';
import { Lib } from '../lib/Lib';
import { oneEnd } from '../lib/oneEnd';
import { Remote } from '../lib/Remote';
import type { MemberRecord, PhoneVerificationStatus } from '../lib/records';
import { TestMode } from '../lib/TestMode';
import { Trigger } from '../lib/Trigger';
import type { MemberReply } from './Member';

declare module '../lib/Trigger' {
  interface Events {
    'PhoneNumber.confirmed': undefined;
    'PhoneNumber.merged': undefined;
    'PhoneNumber.reverified': undefined;
  }
}

/** How a check of a code or a name went. */
export interface Verdict {
  success?: boolean;
  jwt?: string;
  errors?: string[];
  phone_verification_status?: PhoneVerificationStatus;
}

export interface VerificationReply {
  member?: MemberReply | null;
  meta?: Verdict | null;
}

export interface VerificationResult extends Verdict {
  member: MemberRecord;
}

const notVerified = 'We were unable to verify your account.';
const notMerged =
  "We're sorry but we were unable to merge your accounts. Please contact customer support for assistance.";

/** Tiles hide on these events: the member first gets to read that all went well. */
const announceLater = (event: 'PhoneNumber.confirmed' | 'PhoneNumber.merged') =>
  setTimeout(() => Trigger.fire(event), 2000);

/** The member's phone number, which a code in a text message confirms. */
export class PhoneNumber extends ActiveResource {
  static className = 'PhoneNumber';
  static override remote = Remote;
  static override base_route = '/api/v1/phone_numbers';

  static send_code(phone_number: string, done?: (reply: unknown) => void) {
    Remote.post(`${PhoneNumber.base_route}/send_code`, { phone_number }, done);
  }

  static confirm(
    phone_number: string,
    confirmation_code: string,
    done?: (result: VerificationResult) => void,
    onNothing?: () => void,
  ) {
    Remote.post(
      '/api/v3/phone_numbers/confirm',
      { phone_number, confirmation_code },
      ...oneEnd<VerificationReply>((reply) => done?.(flat(reply)), onNothing),
    );
  }

  /** Checks the code and tells the member when it is wrong. `onNothing`: nobody checked it. */
  static confirm_number(
    code: string,
    phoneNumber: string | null | undefined,
    onConfirmed?: (result: VerificationResult) => void,
    onFailed?: (result: VerificationResult) => void,
    onNothing?: () => void,
  ) {
    if (!phoneNumber) {
      Lib.Modals.alert("We don't have a phone number for you...", 'No Phone Number');
      onNothing?.();
      return;
    }
    PhoneNumber.confirm(
      phoneNumber,
      code,
      (result) => {
        if (!result.success) {
          Lib.Modals.alert(result.errors?.[0] ?? notVerified, 'Not Confirmed');
          onFailed?.(result);
          return;
        }
        Lib.Event.track('phone_number_confirmed');
        if (result.jwt) {
          Lib.JWT.set(result.jwt);
          Lib.JWT.setAuthorizedStatus(result);
        }
        Lib.Member.load();
        announceLater('PhoneNumber.confirmed');
        onConfirmed?.(result);
      },
      onNothing,
    );
  }

  /** Joins this account with the one that has the number, if the last name fits that one. */
  static confirmMerge(last_name: string, done?: (reply: VerificationReply) => void) {
    const finish = (reply: VerificationReply) => {
      const { member, meta } = reply;
      Lib.JWT.set(meta?.jwt);
      if (meta?.success) {
        Lib.Modals.alert("We have merged your accounts and you're good to go.", 'Success!');
        Lib.Event.track('phone_number_confirmed');
        if (member) adopt(member);
      } else {
        Lib.Modals.alert(meta?.errors?.[0] ?? notMerged, 'Failed To Merge Accounts');
      }
      done?.(reply);
    };
    Remote.post(
      '/api/v3/phone_numbers/merge',
      { last_name },
      ...oneEnd<VerificationReply>(finish, () => finish({ meta: { errors: [notMerged] } })),
    );
  }

  /** Texts a fresh code to a number that is confirmed already. */
  static send_verification_code(done?: (reply: Verdict) => void) {
    Remote.post(
      '/api/v3/phone_numbers/send_verification_code',
      {},
      ...oneEnd<Verdict>(
        (reply) => done?.(reply),
        () => done?.({ success: false, errors: ['no answer'] }),
      ),
    );
  }

  /** Opens the member's personal data again, which the server closes after a while. */
  static reverify(
    verification_code: string,
    done?: (result: VerificationResult) => void,
    onNothing?: () => void,
  ) {
    Remote.post(
      '/api/v3/phone_numbers/reverify',
      { verification_code },
      ...oneEnd<VerificationReply>((reply, outcome) => {
        const result = flat(reply);
        if (!result.success && !result.errors?.length) result.errors = [notVerified];
        Lib.JWT.setAuthorizedStatus(result, outcome);
        if (result.success) {
          Lib.Event.track('account_authenticated');
          Trigger.fire('PhoneNumber.reverified');
          Lib.JWT.set(result.jwt);
        }
        done?.(result);
      }, onNothing),
    );
  }

  /** Starts to bring an existing account to this phone. */
  static connect(fields: object, done?: (reply: unknown) => void) {
    Remote.post(`${PhoneNumber.base_route}/connect`, fields, done);
  }

  static confirm_connect(confirmation_code: string, done?: (reply: Verdict | null) => void) {
    Remote.post<Verdict>(`${PhoneNumber.base_route}/confirm_connect`, { confirmation_code }, done);
  }

  /** "(206) 123-4567"; what is no number of ten digits stays as it is. */
  static format(number?: string | number | null): string {
    const text = String(number ?? '');
    const parts = /^(1)?(\d{3})(\d{3})(\d{4})$/.exec(text);
    if (!parts) return text;
    const [, country, area, exchange, line] = parts;
    return `${country ? '+1 ' : ''}(${area}) ${exchange}-${line}`;
  }
}

const flat = ({ member, meta }: VerificationReply): VerificationResult => ({
  member: member ?? {},
  ...meta,
});

function adopt(member: MemberReply) {
  if (TestMode.testing) {
    const { first_name, last_name, phone_number, confirmed_phone_number } = member;
    Lib.Persona?.setPII({ first_name, last_name, phone_number, confirmed_phone_number });
  }
  Lib.Member.set(member);
  // The other account has tiles of its own.
  Lib.Member.load();
  announceLater('PhoneNumber.merged');
}
