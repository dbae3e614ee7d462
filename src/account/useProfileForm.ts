import { useEffect, useState } from 'react';
import { Debug } from '../lib/Debug';
import { Lib } from '../lib/Lib';
import type { PersonalData } from '../lib/records/memberRecords';
import { useTrigger } from '../lib/rendering/useTrigger';
import { type ProfileField, profileFields, withoutPlaceholders, withSamples } from './profile';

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
  /** The data on the server. */
  const [stored, setStored] = useState<PersonalData>({});
  const [isMissing, setIsMissing] = useState(false);
  const [typed, setTyped] = useState<PersonalData>({});
  const [errors, setErrors] = useState<ProfileErrors>({});
  const [isSaving, setIsSaving] = useState(false);
  /** The value of `typed` at the last save. Typing changes `typed`, so the form is not saved any more. */
  const [saved, setSaved] = useState<PersonalData>();
  const values = { ...stored, ...typed };

  const load = async () => {
    setIsMissing(false);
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
  // The form may be open during a merge of accounts.
  useTrigger('Member.replaced', load, { skipIfFired: true });
  // The member may have entered a code, which gives access to the data.
  useTrigger('JWT.authorized', () => isMissing && !Lib.JWT.isClosed() && load(), {
    skipIfFired: true,
  });

  return {
    values,
    stored,
    /** True when the data could not be loaded. The form is empty then, and `load` tries again. */
    isMissing,
    load,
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

/** Returns the typed fields that differ from the data on the server. */
function changesOf(typed: PersonalData, stored: PersonalData): PersonalData {
  const changed = profileFields.filter(
    (field) => typed[field] != null && typed[field] !== (stored[field] ?? ''),
  );
  return Object.fromEntries(changed.map((field) => [field, typed[field]]));
}
