import type { SubscriptionRecord } from '../sports/upcoming';

/** The players among all that the member follows: by name, with those of one team together. */
export function favoritePlayers(followed: readonly SubscriptionRecord[]): SubscriptionRecord[] {
  const players = followed
    .filter(({ key_type }) => key_type?.toLowerCase() === 'player')
    .sort(
      (one, other) =>
        Number(!one.fullname) - Number(!other.fullname) ||
        (one.fullname ?? '').localeCompare(other.fullname ?? ''),
    );
  const teams = new Set(players.map(teamOf));
  return [...teams].flatMap((team) => players.filter((player) => teamOf(player) === team));
}

/** Who has no team stands with those whose last name begins alike. */
const teamOf = ({ team_name, fullname = '' }: SubscriptionRecord) =>
  (team_name || fullname.split(' ')[1]?.[0] || fullname).toUpperCase();
