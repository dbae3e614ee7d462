import { inSections, type Section } from '../ui/inSections';
import type { RosterPlayerRecord } from './records';

/** Who matches a name or a jersey number, by the first letter of the last name. */
export function rosterSections(
  players: readonly RosterPlayerRecord[],
  search: string,
): Section<RosterPlayerRecord>[] {
  const found = players.filter(matcher(search));
  const sorted = found
    .map((player) => ({ player, name: lastName(player) }))
    .sort((one, other) => (one.name < other.name ? -1 : Number(one.name > other.name)));
  return inSections(sorted, ({ name }) => name.slice(0, 1).toUpperCase()).map(({ data }) => ({
    title: data[0]?.name.slice(0, 1) ?? '',
    data: data.map(({ player }) => player),
  }));
}

function matcher(search: string): (player: RosterPlayerRecord) => boolean {
  if (/^\d[a-z\d -]*$/i.test(search)) return (player) => String(player.jersey_number) === search;
  const part = search.toLowerCase();
  return ({ full_name }) => !part || (full_name?.toLowerCase().includes(part) ?? false);
}

const lastName = ({ full_name }: RosterPlayerRecord) =>
  full_name?.split(' ')[1] || full_name?.trim() || '';
