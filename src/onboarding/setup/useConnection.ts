import { useEffect, useRef, useState } from 'react';
import { PhoneNumber } from '../../account/PhoneNumber';
import { Debug } from '../../lib/Debug';
import { Lib } from '../../lib/Lib';
import { useIsMounted } from '../../lib/rendering/useIsMounted';
import { flushBeforeAccountSwitch } from '../../lib/server/outbox';
import { withTimeout } from '../../lib/time/withTimeout';
import { hasNoConnectAttempts } from './hasNoConnectAttempts';

type Field = 'phone_number' | 'last_name' | 'confirmation_code';
type Fields = Partial<Record<Field, string>>;

const tag = '__EXISTING_ACCOUNT_FLOW__';
const timeout = 10_000;

/** The form that connects an existing account: first its phone number and last name, then a code. */
export function useConnection(onConnect: () => void) {
  const [values, setValues] = useState<Fields>({});
  const [errors, setErrors] = useState<Fields>({});
  const [isCodeSent, setCodeSent] = useState(false);
  const [isSending, setSending] = useState(false);
  const [isRefused, setRefused] = useState(false);
  // Support can give the member new attempts.
  const hasNoAttempts = isRefused && hasNoConnectAttempts();
  const hasTyped = useRef(false);
  const isMounted = useIsMounted();
  const { phone_number = '', last_name = '', confirmation_code = '' } = values;

  useEffect(() => {
    Lib.Member.fetchPII().then((known) => {
      if (!known || hasTyped.current) return;
      const { phone_number, last_name } = known;
      setValues({ phone_number: phone_number ?? '', last_name: last_name ?? '' });
    });
  }, []);

  const validate = () => {
    const found: Fields = {};
    if (!/^\d{10}$/.test(phone_number)) found.phone_number = 'must be 10 digits';
    if (!last_name.trim()) found.last_name = 'last name required';
    if (isCodeSent && !confirmation_code) found.confirmation_code = 'code required';
    setErrors(found);
    return !Object.keys(found).length;
  };

  const sendNumber = async () => {
    await withTimeout(Lib.Member.update({ last_name }), timeout);
    const result = await withTimeout(PhoneNumber.connect({ phone_number, last_name }), timeout);
    Debug.log(tag, 'connect', result?.success);
    if (!result) {
      Lib.Member.handleRefusal();
      return;
    }
    // A refusal is shown only after the code, or the form would reveal which numbers have an account.
    setValues({ phone_number, last_name });
    setCodeSent(true);
  };

  const checkCode = async () => {
    // Points that were earned on this phone belong to the account that it is about to leave.
    await flushBeforeAccountSwitch();
    // This can take a while, and the member may have gone on without the other account.
    if (!isMounted.current) return;
    const checking = PhoneNumber.confirm_connect(confirmation_code);
    // Even after the timeout, an accepted code means that this phone has the other account now.
    checking.then((result) => result?.success === true && onConnect());
    const result = await withTimeout(checking, timeout);
    Debug.log(tag, 'confirm_connect', result?.success);
    if (result?.success === true) return;
    if (!result) {
      setErrors({ confirmation_code: 'This code could not be checked.' });
      // The server may have connected the account, and only the response was lost.
      Lib.Member.load();
    } else if (Array.isArray(result.errors)) {
      const message = String(result.errors[0] ?? '');
      setErrors({ confirmation_code: ' ' });
      // An earlier request may have connected the account after all. Then this one is refused.
      if (isMounted.current) Lib.Modals.alert(message || 'Something went wrong.', 'Uh Oh');
      if (!message.includes('contact support')) return;
      await withTimeout(Lib.Member.load(), timeout);
      setRefused(true);
    } else setErrors({ confirmation_code: 'Invalid code' });
  };

  return {
    isCodeSent,
    /** True during a request. A second one would text another code or use up an attempt. */
    isSending,
    hasNoAttempts,
    reenterNumber: () => setCodeSent(false),

    field: (name: Field) => ({
      value: values[name] ?? '',
      error: errors[name],
      onChangeText(text: string) {
        hasTyped.current = true;
        // Phones can fill in both fields at once, before the next render.
        setValues((known) => ({ ...known, [name]: text }));
      },
    }),

    async next() {
      if (isSending || hasNoAttempts || !validate()) return;
      setSending(true);
      await (isCodeSent ? checkCode() : sendNumber());
      setSending(false);
    },
  };
}
