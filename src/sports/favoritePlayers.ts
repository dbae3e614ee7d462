import { textOf } from '../lib/records/textOf';
import { inSections } from '../ui/inSections';
import type { SubscriptionRecord } from './records';

/** Returns the players that the member follows, sorted by name and grouped by team. */
export const favoritePlayers = (followed: readonly SubscriptionRecord[]) =>
  inSections(followed.filter(({ key_type }) => key_type === 'player').sort(byName), headingOf);

/** Records without a name come last. */
export const byName = (one: SubscriptionRecord, other: SubscriptionRecord) =>
  Number(!one.fullname) - Number(!other.fullname) ||
  (one.fullname ?? '').localeCompare(other.fullname ?? '');

/** Players without a team are grouped by the first letter of their last name. */
const headingOf = ({ team_name, fullname = '' }: SubscriptionRecord) =>
  (textOf(team_name) || fullname.split(' ')[1]?.[0] || fullname).toUpperCase();
