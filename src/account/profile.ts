import { isMadeUpEmail } from '../lib/FormValidator';
import { Lib } from '../lib/Lib';
import type { PersonalData } from '../lib/records/memberRecords';

/** The fields of the profile forms, in their order on the screen. */
export const profileFields = [
  'first_name',
  'last_name',
  'email',
  'address',
  'city',
  'state',
  'zip',
] as const satisfies (keyof PersonalData)[];

export type ProfileField = (typeof profileFields)[number];

const codes =
  'AK AL AR AZ CA CO CT DC DE FL GA HI IA ID IL IN KS KY LA MA MD ME MI MN MO MS MT NC ND NE NH NJ NM NV NY OH OK OR PA RI SC SD TN TX UT VA VT WA WI WV WY';

export const usStates = [
  { label: ' ', value: '' },
  ...codes.split(' ').map((code) => ({ label: code, value: code })),
];

const placeholderNames = ['Sports Fan', 'Lustre Fan', 'Fan', 'Gamer'];

/** Clears generated names and e-mail addresses. Accounts have them until the member enters real ones. */
export function withoutPlaceholders(data: PersonalData): PersonalData {
  const { first_name, email } = data;
  const hasPlaceholderName =
    first_name && (placeholderNames.includes(first_name) || first_name.includes('stridefield'));
  return {
    ...data,
    first_name: hasPlaceholderName ? '' : first_name,
    email: email && isMadeUpEmail(email) ? '' : email,
  };
}

/** Fills the empty fields with sample data, for developers. */
export function withSamples(data: PersonalData): PersonalData {
  const samples = { ...Lib.Build.get('SAMPLE_PERSON') };
  samples.email = samples.email?.replace('@', `+${Date.now()}@`);
  const filled = { ...data };
  for (const field of profileFields) filled[field] ||= samples[field];
  return filled;
}
