import { textOf } from '../lib/records/textOf';
import { inSections } from '../ui/inSections';
import type { SubscriptionRecord } from './records';

/** The players among all that the member follows, by name and with those of one team together. */
export const favoritePlayers = (followed: readonly SubscriptionRecord[]) =>
  inSections(followed.filter(({ key_type }) => key_type === 'player').sort(byName), headingOf);

/** Who has no name comes last. */
export const byName = (one: SubscriptionRecord, other: SubscriptionRecord) =>
  Number(!one.fullname) - Number(!other.fullname) ||
  (one.fullname ?? '').localeCompare(other.fullname ?? '');

/** Who has no team stands with those whose last name begins alike. */
const headingOf = ({ team_name, fullname = '' }: SubscriptionRecord) =>
  (textOf(team_name) || fullname.split(' ')[1]?.[0] || fullname).toUpperCase();
