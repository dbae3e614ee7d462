/*
 * Checks how a roster is grouped and searched, with names and jersey numbers that are easy to
 * confuse.
 */
import { rosterSections } from './rosterSections';

const players = [
  { full_name: 'Zed' },
  { full_name: 'Aaron Abbott', jersey_number: '12' },
  { full_name: 'Elly de la Cruz', jersey_number: '112' },
  { full_name: 'Bo  Castro (C)', jersey_number: '1a' },
  { jersey_number: '7' },
  { full_name: 'Ann Allen' },
];

test('players are grouped by the first letter of their second name', () => {
  const sections = rosterSections(players, '').map(({ title, data }) => [
    title,
    ...data.map(({ full_name }) => full_name),
  ]);
  // The empty name sorts first, and the small "d" after "Z". The double space makes Bo Castro's
  // second part empty, so his whole name counts and he stands under "B".
  expect(sections).toEqual([
    ['', undefined],
    ['A', 'Aaron Abbott', 'Ann Allen'],
    ['B', 'Bo  Castro (C)'],
    ['Z', 'Zed'],
    ['d', 'Elly de la Cruz'],
  ]);
});

// A number has to match entirely, so "12" doesn't find 112.
test.each([
  ['12', 'Aaron Abbott'],
  ['1a', 'Bo  Castro (C)'],
  ['(', 'Bo  Castro (C)'],
  ['ANN', 'Ann Allen'],
  ['nobody', undefined],
])('the search "%s" finds %s', (search, name) => {
  const found = rosterSections(players, search).flatMap(({ data }) => data);
  expect(found.map(({ full_name }) => full_name)).toEqual(name ? [name] : []);
});
