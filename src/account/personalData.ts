import type { PersonalData } from '../lib/records/memberRecords';

/** All personal data. The type `PersonalData` follows this list. */
export const piiKeys = [
  'phone_number',
  'confirmed_phone_number',
  'address',
  'zip',
  'city',
  'state',
  'email',
  'first_name',
  'last_name',
] as const;

/** Removes the personal data from a record and returns it. */
export function stripPII(record: PersonalData): PersonalData {
  const personal: PersonalData = {};
  for (const key of piiKeys) {
    if (key in record) personal[key] = record[key];
    delete record[key];
  }
  return personal;
}
