import { useEffect, useRef, useState } from 'react';
import { Debug } from '../lib/Debug';
import { TestMode } from '../lib/edition/TestMode';
import { Lib } from '../lib/Lib';
import type { PhoneVerificationStatus } from '../lib/records/memberRecords';
import { errorText, isError, type ServerResponse } from '../lib/server/response';
import { usePolling } from '../lib/server/usePolling';
import { withTimeout } from '../lib/time/withTimeout';
import { PhoneNumber, type VerificationResult } from './PhoneNumber';

export type PhoneStatus = PhoneVerificationStatus | '';
export type PhoneForm = 'number' | 'code' | 'merge' | 'status';
type PhoneErrors = Partial<Record<'phone_number' | 'confirmation_code' | 'last_name', string>>;

export interface PhoneCallbacks {
  /** Called after the server has checked a code, with whether it was the right one. */
  onConfirm?: (succeeded: boolean) => void;
  /** Called after the server has tried to merge two accounts. */
  onConfirmMerge?: (succeeded: boolean) => void;
  /** Called with the form that shows now. A screen with a title of its own needs to know. */
  onFormChange?: (form: PhoneForm) => void;
}

interface Options extends PhoneCallbacks {
  /** The older form checks only the number and leaves the rest to the server. */
  lenient?: boolean;
}

const saveTimeout = 10_000;

const refusals: Partial<Record<PhoneStatus, string>> = {
  invalid_carrier:
    'You have provided a virtual or VoIP number which is not compatible with our application. Please provide another phone number from a valid US mobile carrier.',
  invalid_number:
    'You have provided a phone number which we cannot verify. Please provide another phone number from a valid US mobile carrier.',
  failed_verification:
    'We were unable to verify your phone number. Please contact customer support to resolve this issue.',
};

/**
 * The form for a verification status. `submitted` tells that the server has a number, `checking` that it
 * is checking a code.
 */
export function phoneFormFor(
  status: PhoneStatus,
  submitted: boolean,
  checking: boolean,
): PhoneForm {
  if (status === 'verified' || status === 'pending_carrier_lookup') return 'status';
  if (status === 'duplicate_phone_number') return 'merge';
  if (!submitted || refusals[status]) return 'number';
  return checking ? 'status' : 'code';
}

/** "(206) 123-4567" and "+1 206 123 4567" become "2061234567". */
const digitsOf = (text?: string | null) =>
  (text ?? '').replace(/\D/g, '').replace(/^1(?=\d{10}$)/, '');

/** Verifies the member's phone number, or merges this account into the one that has the number already. */
export function usePhoneVerification({
  onConfirm,
  onConfirmMerge,
  onFormChange,
  lenient = false,
}: Options) {
  const [status, setStatus] = useState<PhoneStatus>(currentStatus);
  const [typedNumber, setTypedNumber] = useState('');
  const number = digitsOf(typedNumber);
  const hasTyped = useRef(false);
  const [isSending, setIsSending] = useState(false);
  const [isSubmitted, setIsSubmitted] = useState(false);
  const [code, setCode] = useState('');
  const [isChecking, setIsChecking] = useState(false);
  const [isConfirmed, setIsConfirmed] = useState(false);
  const [lastName, setLastName] = useState('');
  const [isMerging, setIsMerging] = useState(false);
  const [errors, setErrors] = useState<PhoneErrors>({});

  // biome-ignore lint/correctness/useExhaustiveDependencies: the data is fetched when the form opens
  useEffect(() => {
    Debug.log('__PHONE__', 'status', status);
    Lib.Member.fetchPII().then((data) => {
      const { phone_number, last_name } = data ?? {};
      setLastName((typed) => typed || (last_name ?? ''));
      if (!phone_number || hasTyped.current) return;
      setTypedNumber(digitsOf(phone_number));
      setIsSubmitted(true);
    });
  }, []);
  const recorded = currentStatus();
  // Support can reset a failed verification, and another phone can verify the number.
  useEffect(() => setStatus(recorded), [recorded]);

  // The result of the carrier lookup arrives in the member's record only.
  usePolling(status === 'pending_carrier_lookup', Lib.Member.load);

  const check = (isValid: boolean, error: PhoneErrors) => {
    setErrors(isValid ? {} : error);
    return isValid;
  };

  const hasFullNumber = () =>
    check(number.length === 10, {
      phone_number: lenient ? 'must be 10 digits' : 'must be at least 10 digits',
    });

  const updateStatus = (next?: PhoneStatus) => next && setStatus(next);

  /** Reloads the member's record, which may not know the result of the check yet. */
  const reload = async ({ phone_verification_status }: VerificationResult) => {
    await Lib.Member.load();
    if (phone_verification_status) {
      Lib.Member.current.phone_verification_status = phone_verification_status;
    }
  };

  const reenterNumber = () => {
    setIsSubmitted(false);
    // With this status, the form for the merge would stay.
    if (status === 'duplicate_phone_number') setStatus('');
  };

  const shownStatus = lenient && status === 'failed_verification' ? '' : status;
  const form = phoneFormFor(shownStatus, isSubmitted, isChecking);
  // biome-ignore lint/correctness/useExhaustiveDependencies: callbacks may be new at each render
  useEffect(() => onFormChange?.(form), [form]);

  return {
    status,
    form,
    /** Tells the member why the number can't be used. */
    refusal: refusals[shownStatus],
    number,
    numberText: PhoneNumber.format(typedNumber),
    code,
    errors,
    /** True while the number is being sent. It can't be edited meanwhile. */
    isSending,
    isMerging,
    statusText: textFor(status, isConfirmed),

    typeNumber(text: string) {
      hasTyped.current = true;
      const digits = digitsOf(text);
      // An incomplete number is not reformatted, because that would move the cursor.
      setTypedNumber(digits.length === 10 ? digits : text.replace(/[^\d ()+-]/g, ''));
    },
    typeCode: setCode,
    typeLastName: setLastName,

    hasCode: () => setIsSubmitted(true),
    reenterNumber,

    async sendCode() {
      // Each request texts another code.
      if (isSending) return;
      if (!hasFullNumber()) {
        // The form for the code shows neither the number nor its error.
        if (isSubmitted) reenterNumber();
        return;
      }
      const { player_id } = Lib.Member.current;
      const dev = String(Lib.Member.isDeveloper());
      setIsSending(true);
      const response = await PhoneNumber.create({ player_id, phone_number: number, dev });
      const member = response.status === undefined ? null : await Lib.Member.load();
      setIsSending(false);
      const played = TestMode.testing && playTestNumber(number);
      const next = played || (member?.phone_verification_status ?? '');
      const refusal = refusalIn(response);
      // Some statuses have a form that explains the refusal better.
      if (refusal && phoneFormFor(next, true, false) === 'code') {
        Lib.Modals.alert(refusal, 'No Code Sent');
        return;
      }
      setStatus(next);
      setIsSubmitted(true);
      setIsChecking(false);
    },

    async confirmCode() {
      const error = 'Confirmation code must be at least 6 digits';
      if (!check(lenient || code.length >= 6, { confirmation_code: error })) return;
      setIsChecking(true);
      const result = await PhoneNumber.confirm_number(code, number);
      if (!result) {
        // The server may have verified the number, and only the response was lost.
        await Lib.Member.load();
        setIsChecking(false);
        setStatus(currentStatus());
        if (currentStatus() === 'verified') onConfirm?.(true);
        // After a restart, the app may not know the number to which the code was sent.
        else if (!hasFullNumber()) setIsSubmitted(false);
        else setErrors({ confirmation_code: 'This code could not be checked.' });
        return;
      }
      const succeeded = Boolean(result.success);
      if (succeeded) setIsConfirmed(true);
      else setIsChecking(false);
      updateStatus(result.phone_verification_status);
      await reload(result);
      onConfirm?.(succeeded);
    },

    async confirmMerge() {
      // After a successful merge, a second one would fail.
      if (isMerging) return;
      if (!check(lenient || lastName !== '', { last_name: 'Last name required' })) return;
      setIsMerging(true);
      // The merge goes on even when the name can't be saved.
      if (!lenient) await withTimeout(Lib.Member.update({ last_name: lastName }), saveTimeout);
      const { member, meta } = await PhoneNumber.confirmMerge(lastName);
      setIsMerging(false);
      const succeeded = Boolean(meta?.success);
      updateStatus(meta?.phone_verification_status);
      if (succeeded) setIsConfirmed(true);
      if (member) Lib.Member.set(member);
      if (member || lenient) onConfirmMerge?.(succeeded);
    },
  };
}

/** Returns why no code was sent, or undefined when one is on its way. */
function refusalIn({ body, failed }: ServerResponse<PhoneNumber>) {
  const { error, errors } = body?.attributes ?? {};
  if (!failed && !isError(error) && !isError(errors)) return undefined;
  return errorText(error) || errorText(errors) || 'We could not text you a code. Please try again.';
}

function textFor(status: PhoneStatus, isConfirmed: boolean) {
  if (status === 'pending_carrier_lookup') {
    return 'We are currently verifying your phone number, this may take a few moments.';
  }
  return isConfirmed || status === 'verified' ? 'Confirmed!' : 'Confirming...';
}

const currentStatus = (): PhoneStatus => Lib.Member.current.phone_verification_status ?? '';

const testNumbers: Record<string, PhoneVerificationStatus> = {
  2061234567: 'unverified_phone_number',
  2065551112: 'invalid_carrier',
  2065551114: 'invalid_number',
};

/** In a test build, some numbers get a fixed status. */
function playTestNumber(phone_number: string) {
  const phone_verification_status = testNumbers[phone_number];
  if (phone_verification_status) {
    Lib.Member.merge({ phone_verification_status });
    Lib.Persona.setMember({ phone_verification_status });
    Lib.Persona.setPII({ phone_number, confirmed_phone_number: phone_number });
  }
  return phone_verification_status;
}
