import { useEffect, useState } from 'react';
import { Debug } from '../lib/Debug';
import { Lib } from '../lib/Lib';
import type { PersonalData } from '../lib/records/memberRecords';
import { type ProfileField, profileFields, withoutPlaceholders, withSamples } from './profile';

export type ProfileErrors = Partial<Record<string, string>>;

/** Takes the data instead of the server. An answer of false tells that they are not saved. */
export type TakeProfile = (data: PersonalData) => unknown;

interface Options {
  /** What to say under which field; empty when all is well. */
  check(values: PersonalData): ProfileErrors;
  onSave?: TakeProfile;
  /** Fills what is still empty, for developers. */
  withSamples?: boolean;
}

/** The member's personal data while they edit it. Nothing but the member changes what they typed. */
export function useProfileForm({ check, onSave, withSamples: needsSamples = false }: Options) {
  /** What the server has. */
  const [stored, setStored] = useState<PersonalData>({});
  const [isMissing, setIsMissing] = useState(false);
  const [typed, setTyped] = useState<PersonalData>({});
  const [errors, setErrors] = useState<ProfileErrors>({});
  const [isSaving, setIsSaving] = useState(false);
  /** What was typed at the last save: the form is saved until more is typed. */
  const [saved, setSaved] = useState<PersonalData>();
  const values = { ...stored, ...typed };

  const load = async () => {
    const data = await Lib.Member.fetchPII();
    setIsMissing(!data);
    if (!data) return;
    const profile = withoutPlaceholders(data);
    setStored(profile);
    if (needsSamples) setTyped((known) => ({ ...withSamples(profile), ...known }));
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: the data is fetched when the form opens
  useEffect(() => {
    load();
  }, []);

  return {
    values,
    stored,
    /** The data did not come: the form is empty, and `load` tries again. */
    isMissing,
    load,
    errors,
    isSaving,
    isSaved: saved === typed,

    change(field: ProfileField, text: string) {
      // Phones type curly apostrophes, which would pass for emojis.
      setTyped((known) => ({ ...known, [field]: text.replace(/[‘’]/g, "'") }));
    },

    fillWithSamples: () => setTyped(withSamples(values)),
    editAgain: () => setSaved(undefined),

    async save() {
      const found = check(values);
      setErrors(found);
      if (isSaving || Object.keys(found).length) return;
      Debug.log('account:settings', 'member:', Object.keys(values));
      // A link can open the form with a text in this place.
      if (typeof onSave === 'function') {
        setIsSaving(true);
        const isTaken = await onSave(values);
        setIsSaving(false);
        if (isTaken !== false) setSaved(typed);
        return;
      }
      const changes = changesOf(typed, stored);
      if (Object.keys(changes).length) {
        setIsSaving(true);
        const body = await Lib.Member.update(changes);
        setIsSaving(false);
        if (body?.status !== 'success') {
          Lib.Member.handleRefusal(body);
          return;
        }
        setStored((known) => ({ ...known, ...changes }));
      }
      setSaved(typed);
    },
  };
}

/** The fields that the server does not have yet. */
function changesOf(typed: PersonalData, stored: PersonalData): PersonalData {
  const changed = profileFields.filter(
    (field) => typed[field] != null && typed[field] !== (stored[field] ?? ''),
  );
  return Object.fromEntries(changed.map((field) => [field, typed[field]]));
}
