import { editions, readEdition } from './readEdition';

/** What some editions go without. */
const gaps = /^(sports_team|sports_team_id|invite_template_id)(\.|$)/;

/** The names of all values, those within others too: "remotes.sevrin.api". */
const namesIn = (value: unknown, name = ''): string[] =>
  value && typeof value === 'object' && !Array.isArray(value)
    ? Object.entries(value).flatMap(([key, inner]) => namesIn(inner, name ? `${name}.${key}` : key))
    : [name];

test('what one edition says of itself, all do, or `gaps` names it', () => {
  const known = new Map(editions.map((slug) => [slug, namesIn(readEdition(slug).build)]));
  const names = new Set([...known.values()].flat().filter((name) => !gaps.test(name)));
  const missing = [...known].flatMap(([slug, own]) =>
    [...names].filter((name) => !own.includes(name)).map((name) => `${slug}.json lacks ${name}`),
  );
  expect(missing).toEqual([]);
});
