import { textOf } from '../lib/records/textOf';
import { inSections, type Section } from '../ui/inSections';
import type { RosterPlayerRecord } from './records';

/** Finds players by name or jersey number, and groups them by the first letter of their last name. */
export function rosterSections(
  players: readonly RosterPlayerRecord[],
  search: string,
): Section<RosterPlayerRecord>[] {
  const found = players.filter(matcher(search)).sort(byLastName);
  return inSections(found, (player) => initial(player).toUpperCase()).map(({ data }) => ({
    // Sections ignore upper and lower case. Their title is the first player's initial as it is written.
    title: data[0] ? initial(data[0]) : '',
    data,
  }));
}

function matcher(search: string): (player: RosterPlayerRecord) => boolean {
  if (/^\d[a-z\d -]*$/i.test(search)) return (player) => String(player.jersey_number) === search;
  const part = search.toLowerCase();
  return ({ full_name }) => textOf(full_name).toLowerCase().includes(part);
}

/** Sorts capital letters before small ones. */
function byLastName(one: RosterPlayerRecord, other: RosterPlayerRecord) {
  const [name, next] = [lastName(one), lastName(other)];
  return name < next ? -1 : Number(name > next);
}

const initial = (player: RosterPlayerRecord) => lastName(player).slice(0, 1);

function lastName({ full_name }: RosterPlayerRecord) {
  const name = textOf(full_name);
  return name.split(' ')[1] || name.trim();
}
