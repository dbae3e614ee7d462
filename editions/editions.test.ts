import { editions, readEdition } from './readEdition';

/** Values that some editions don't have. */
const gaps = /^(sports_team|sports_team_id|invite_template_id)(\.|$)/;

/** Returns the names of all values, including nested ones such as "remotes.sevrin.api". */
const namesIn = (value: unknown, name = ''): string[] =>
  value && typeof value === 'object' && !Array.isArray(value)
    ? Object.entries(value).flatMap(([key, inner]) => namesIn(inner, name ? `${name}.${key}` : key))
    : [name];

test('all editions have the same values, except those in `gaps`', () => {
  const known = new Map(editions.map((slug) => [slug, namesIn(readEdition(slug).build)]));
  const names = new Set([...known.values()].flat().filter((name) => !gaps.test(name)));
  const missing = [...known].flatMap(([slug, own]) =>
    [...names].filter((name) => !own.includes(name)).map((name) => `${slug}.json lacks ${name}`),
  );
  expect(missing).toEqual([]);
});
