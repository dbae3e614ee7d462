import { Lib } from '../lib/Lib';
import type { PersonalData } from '../lib/records/memberRecords';
import { serverData, useServerData } from '../lib/server/useServerData';
import { usePersonalAccess } from './usePersonalAccess';

declare module '../lib/server/useServerData' {
  interface ServerData {
    profile: PersonalData;
  }
}

const key = ['profile'] as const;

/** The member's personal data, for forms. They are missing if they could not be loaded, or must not be shown. */
export function useProfile() {
  const isOpen = usePersonalAccess();
  const { data, hasFailed, refresh } = useServerData(key, () => Lib.Member.fetchPII(), {
    refreshOn: ['PhoneNumber.confirmed', 'PhoneNumber.reverified'],
  });
  return { profile: isOpen ? data : undefined, isMissing: isOpen === false || hasFailed, refresh };
}

/** Adds fields that the server has saved. A response to an earlier request must not overwrite them. */
export async function mergeProfile(fields: PersonalData) {
  await serverData.cancelQueries({ queryKey: key });
  serverData.setQueryData<PersonalData>(key, (known) => known && { ...known, ...fields });
  serverData.invalidateQueries({ queryKey: key });
}
