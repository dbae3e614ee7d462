import { useState } from 'react';
import { Lib } from '../../lib/Lib';
import type { MemberRecord } from '../../lib/records/memberRecords';
import { withTimeout } from '../../lib/time/withTimeout';
import { type Ending, finishStep, type StepProps } from './finishStep';

const patience = 10_000;

/**
 * Saves what the member answers, and ends the step once the server has taken it. Otherwise the member
 * is told, and can answer again.
 *
 *   const { isSaving, save } = useAnswer(props, { wait: 1500 });
 *   if (await save({ gender })) Lib.Event.track(…);
 */
export function useAnswer(step: StepProps, ending: Ending) {
  const [isSaving, setSaving] = useState(false);

  return {
    /** Also while the member sees that it was taken. */
    isSaving,

    /** One answer at a time. Tells whether the server has it. Some have a call of their own. */
    async save(fields: MemberRecord, send = Lib.Member.update): Promise<boolean> {
      if (isSaving) return false;
      setSaving(true);
      const body = await withTimeout(send(fields), patience);
      if (body ? body.status !== 'success' : !isKnown(fields)) {
        setSaving(false);
        Lib.Member.handleRefusal(body);
        return false;
      }
      finishStep(step, { ...ending, release: () => setSaving(false) });
      return true;
    },
  };
}

/** The server may have taken an answer and then be slow to send the whole record. */
const isKnown = (fields: MemberRecord) =>
  Object.entries(fields).every(
    ([name, value]) => Lib.Member.current[name as keyof MemberRecord] === value,
  );
