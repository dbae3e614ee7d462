import { useMemo, useState } from 'react';
import { Debug } from '../lib/Debug';
import { Lib } from '../lib/Lib';
import type { PersonalData } from '../lib/records/memberRecords';
import { type ProfileField, profileFields, withoutPlaceholders, withSamples } from './profile';
import { useProfile } from './useProfile';

export type ProfileErrors = Partial<Record<string, string>>;

/** Saves the data in place of the server. Returns false when they could not be saved. */
export type TakeProfile = (data: PersonalData) => unknown;

interface Options {
  /** Returns the errors by field. An empty record means that the form can be saved. */
  check(values: PersonalData): ProfileErrors;
  onSave?: TakeProfile;
  /** Fills the empty fields with sample data, for developers. */
  withSamples?: boolean;
}

/** Holds a form with the member's personal data. What the member has typed is never overwritten. */
export function useProfileForm({ check, onSave, withSamples: needsSamples = false }: Options) {
  const { profile, isMissing, refresh } = useProfile();
  const stored = profile && withoutPlaceholders(profile);
  // Each call makes up another e-mail address.
  const samples = useMemo(
    () => (needsSamples && profile ? withSamples(withoutPlaceholders(profile)) : undefined),
    [needsSamples, profile],
  );
  const [typed, setTyped] = useState<PersonalData>({});
  const [errors, setErrors] = useState<ProfileErrors>({});
  const [isSaving, setIsSaving] = useState(false);
  /** The value of `typed` after the last save. Typing changes `typed`, so the form is not saved any more. */
  const [saved, setSaved] = useState<PersonalData>();
  const values = { ...stored, ...samples, ...typed };

  return {
    values,
    /** The data on the server. Undefined until they have loaded. */
    stored,
    /** True when the data could not be loaded. The form is empty then, and `load` tries again. */
    isMissing,
    load: refresh,
    errors,
    isSaving,
    isSaved: saved === typed,

    change(field: ProfileField, text: string) {
      // Phones type curly apostrophes, which the validation would take for emojis.
      setTyped((known) => ({ ...known, [field]: text.replace(/[‘’]/g, "'") }));
    },

    fillWithSamples: () => setTyped(withSamples(values)),
    editAgain: () => setSaved(undefined),

    async save() {
      const found = check(values);
      setErrors(found);
      if (isSaving || Object.keys(found).length) return;
      Debug.log('account:settings', 'member:', Object.keys(values));
      // When a link opens the form, `onSave` can be a text from its query.
      if (typeof onSave === 'function') {
        setIsSaving(true);
        const isSaved = await onSave(values);
        setIsSaving(false);
        if (isSaved !== false) setSaved(typed);
        return;
      }
      const changes = changesOf(values, stored);
      if (Object.keys(changes).length) {
        setIsSaving(true);
        const body = await Lib.Member.update(changes);
        setIsSaving(false);
        if (body?.status !== 'success') {
          Lib.Member.handleRefusal(body);
          return;
        }
      }
      // From now on, the form shows the data on the server again, which another phone may change.
      const rest = stored ? {} : typed;
      setTyped((latest) => (latest === typed ? rest : latest));
      setSaved(rest);
    },
  };
}

/** Returns the fields that differ from the data on the server. */
function changesOf(values: PersonalData, stored: PersonalData = {}): PersonalData {
  const changed = profileFields.filter(
    (field) => values[field] != null && values[field] !== (stored[field] ?? ''),
  );
  return Object.fromEntries(changed.map((field) => [field, values[field]]));
}
