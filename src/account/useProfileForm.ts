import { useEffect, useState } from 'react';
import { Debug } from '../lib/Debug';
import { Lib } from '../lib/Lib';
import type { PersonalData } from '../lib/records';
import type { MemberChanges } from './memberAccount';
import { stripPII } from './personalData';
import { type ProfileField, withoutPlaceholders, withSamples } from './profile';

export type ProfileErrors = Partial<Record<string, string>>;

interface Options<Saved extends MemberChanges> {
  /** What to say under which field; empty when all is well. */
  check(values: PersonalData): ProfileErrors;
  /** What is saved for these values. */
  recordOf(values: PersonalData): Saved;
  /** Takes the record instead of the server. */
  onSave?: (record: Saved) => void;
  prepare?: (data: PersonalData) => PersonalData;
}

/** The member's personal data while they edit it. Nothing but the member changes what they typed. */
export function useProfileForm<Saved extends MemberChanges>({
  check,
  recordOf,
  onSave,
  prepare = (data) => data,
}: Options<Saved>) {
  const [stored, setStored] = useState<PersonalData>({});
  const [typed, setTyped] = useState<PersonalData>({});
  const [errors, setErrors] = useState<ProfileErrors>({});
  const [isSaving, setIsSaving] = useState(false);
  /** What was typed at the last save: the form is saved until more is typed. */
  const [saved, setSaved] = useState<PersonalData>();
  const values = { ...stored, ...typed };

  // biome-ignore lint/correctness/useExhaustiveDependencies: the data is fetched when the form opens
  useEffect(() => {
    fetchProfile().then((data) => data && setStored(prepare(data)));
  }, []);

  return {
    values,
    errors,
    isSaving,
    isSaved: saved === typed,

    change(field: ProfileField, text: string) {
      // Phones type curly apostrophes, which would pass for emojis.
      setTyped((known) => ({ ...known, [field]: text.replace(/[‘’]/g, "'") }));
    },

    fillWithSamples: async () => setTyped(withSamples((await fetchProfile()) ?? {})),
    editAgain: () => setSaved(undefined),

    async save() {
      const found = check(values);
      setErrors(found);
      if (isSaving || Object.keys(found).length) return;
      Debug.log('account:settings', 'member:', Object.keys(values));
      const record = recordOf(values);
      // A link can open the form with a text in this place.
      if (typeof onSave === 'function') {
        setSaved(typed);
        onSave(record);
        return;
      }
      setIsSaving(true);
      const reply = await Lib.Member.update(record);
      setIsSaving(false);
      if (reply?.status === 'success') setSaved(typed);
      else Lib.Member.handleErrors(reply?.error ?? reply?.errors ?? 'server error');
    },
  };
}

async function fetchProfile() {
  const data = await Lib.Member.fetchPII();
  return data && withoutPlaceholders(stripPII(data));
}
