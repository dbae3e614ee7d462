import { textOf } from '../lib/records/textOf';
import { inSections, type Section } from '../ui/inSections';
import type { RosterPlayerRecord } from './records';

/** Who matches a name or a jersey number, by the first letter of the last name. */
export function rosterSections(
  players: readonly RosterPlayerRecord[],
  search: string,
): Section<RosterPlayerRecord>[] {
  const found = players.filter(matcher(search)).sort(byLastName);
  return inSections(found, (player) => initial(player).toUpperCase()).map(({ data }) => ({
    // As the first one writes it.
    title: data[0] ? initial(data[0]) : '',
    data,
  }));
}

function matcher(search: string): (player: RosterPlayerRecord) => boolean {
  if (/^\d[a-z\d -]*$/i.test(search)) return (player) => String(player.jersey_number) === search;
  const part = search.toLowerCase();
  return ({ full_name }) => textOf(full_name).toLowerCase().includes(part);
}

/** Capitals first. */
function byLastName(one: RosterPlayerRecord, other: RosterPlayerRecord) {
  const [name, next] = [lastName(one), lastName(other)];
  return name < next ? -1 : Number(name > next);
}

const initial = (player: RosterPlayerRecord) => lastName(player).slice(0, 1);

function lastName({ full_name }: RosterPlayerRecord) {
  const name = textOf(full_name);
  return name.split(' ')[1] || name.trim();
}
