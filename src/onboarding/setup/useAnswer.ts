import { useState } from 'react';
import { Lib } from '../../lib/Lib';
import type { MemberRecord } from '../../lib/records/memberRecords';
import { withTimeout } from '../../lib/time/withTimeout';
import { type Ending, finishStep, type StepProps } from './finishStep';

const timeout = 10_000;

/**
 * Saves an answer of the member, and ends the setup step once the server has accepted it. After a failure,
 * the member sees an error and can answer again.
 *
 *   const { isSaving, save } = useAnswer(props, { wait: 1500 });
 *   if (await save({ gender })) Lib.Event.track(…);
 */
export function useAnswer(step: StepProps, ending: Ending) {
  const [isSaving, setSaving] = useState(false);

  return {
    /** True from the press until the step has ended. */
    isSaving,

    /** Returns whether the answer was saved. Some answers have a request of their own, passed as `send`. */
    async save(fields: MemberRecord, send = Lib.Member.update): Promise<boolean> {
      if (isSaving) return false;
      setSaving(true);
      const body = await withTimeout(send(fields), timeout);
      if (!isSaved(fields, body)) {
        setSaving(false);
        Lib.Member.handleRefusal(body);
        return false;
      }
      finishStep(step, { ...ending, release: () => setSaving(false) });
      return true;
    },
  };
}

/** Whether the server has saved the answer. After a timeout, only the member's record can tell. */
export const isSaved = (fields: MemberRecord, body?: { status?: string } | null) =>
  body
    ? body.status === 'success'
    : Object.entries(fields).every(
        ([name, value]) => Lib.Member.current[name as keyof MemberRecord] === value,
      );
