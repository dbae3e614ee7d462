import type { Values } from '../request';
import type { Routes } from '../routes';
import { type Member, perMember, type World } from '../world';
import { memberRecord } from './account';
import { openData } from './privateData';

/** Phone numbers that are refused, to try how the app handles that. */
const REFUSED = { '2065551112': 'invalid_carrier', '2065551114': 'invalid_number' } as const;
/** No text message is ever sent. Any six digits are the right code, except these. */
const WRONG_CODE = '111111';
const ATTEMPTS = 5;

const connecting = perMember(() => ({ number: '', lastName: '', failures: 0 }));

/** Verifies phone numbers with a code, and merges or connects accounts. */
export function register(routes: Routes, world: World): void {
  routes.post('/api/v1/phone_numbers', ({ member, params }) => {
    const number = params.text('phone_number');
    const { record, personal } = member;
    personal.phone_number = number;
    record.phone_verification_status =
      REFUSED[number as keyof typeof REFUSED] ?? 'unverified_phone_number';
    return { id: record.player_id, player_id: record.player_id, phone_number: number };
  });

  routes.post('/api/v3/phone_numbers/confirm', ({ member, params }) => {
    const number = params.text('phone_number');
    if (!isCode(params, 'confirmation_code')) return refusal(member, CODE_REFUSED);
    if (holderOf(number, member)) {
      member.record.phone_verification_status = 'duplicate_phone_number';
      return refusal(member, 'This phone number belongs to another account.');
    }
    verify(member, number);
    return success(member);
  });

  routes.post('/api/v1/phone_numbers/send_code', ({ params }) => {
    params.text('phone_number');
  });
  routes.post('/api/v3/phone_numbers/send_verification_code', ({ member }) =>
    member.personal.confirmed_phone_number
      ? { success: true, errors: [] }
      : { success: false, errors: ['There is no confirmed phone number.'] },
  );

  routes.post('/api/v3/phone_numbers/reverify', ({ member, params }) =>
    isCode(params, 'verification_code') ? success(member) : refusal(member, CODE_REFUSED),
  );

  routes.post('/api/v3/phone_numbers/merge', ({ member, params }) => {
    const number = member.personal.phone_number ?? '';
    const holder = holderOf(number, member);
    if (!holder || !isLastName(holder, params.text('last_name'))) {
      return refusal(member, 'The last name does not fit the previous account.');
    }
    world.moveDevice(member, holder);
    return success(holder);
  });

  routes.post('/api/v1/phone_numbers/connect', ({ member, params }) => {
    const attempt = connecting(member);
    attempt.number = params.text('phone_number');
    attempt.lastName = params.text('last_name');
  });

  routes.post('/api/v1/phone_numbers/confirm_connect', ({ member, params, token }) => {
    const attempt = connecting(member);
    const holder = holderOf(attempt.number, member);
    const fits = holder && isLastName(holder, attempt.lastName);
    if (fits && isCode(params, 'confirmation_code') && attempt.failures < ATTEMPTS) {
      world.moveDevice(member, holder);
      openData(holder, token);
      return { success: true, errors: [] };
    }
    attempt.failures += 1;
    if (attempt.failures < ATTEMPTS)
      return { success: false, errors: ['We found no such account.'] };
    world.setFlag(member, 'no_connect_attempts', true);
    return { success: false, errors: ['Too many attempts. Please contact support.'] };
  });

  routes.control({
    name: 'old-account',
    section: 'Member',
    title: 'Make an older account',
    run() {
      const { personal } = world.signIn(`settled-${crypto.randomUUID()}`);
      return { phone_number: personal.phone_number, last_name: personal.last_name };
    },
  });

  function success(member: Member) {
    const jwt = world.giveToken(member);
    openData(member, jwt);
    return result(member, { success: true, jwt, errors: [] });
  }

  const holderOf = (number: string, asking: Member) =>
    world.members.find(
      (other) => other !== asking && !!number && other.personal.confirmed_phone_number === number,
    );
}

const CODE_REFUSED = 'This code is not right.';

const isCode = (params: Values, name: string) =>
  /^\d{6}$/.test(params.text(name)) && params.text(name) !== WRONG_CODE;

const isLastName = ({ personal }: Member, name: string) =>
  personal.last_name?.toLowerCase() === name.trim().toLowerCase();

function verify({ record, personal }: Member, number: string): void {
  personal.phone_number = number;
  personal.confirmed_phone_number = number;
  record.phone_verification_status = 'verified';
}

const refusal = (member: Member, error: string) =>
  result(member, { success: false, errors: [error] });

const result = (member: Member, meta: object) => ({
  member: memberRecord(member),
  meta: { ...meta, phone_verification_status: member.record.phone_verification_status },
});
