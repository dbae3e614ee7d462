import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

type Table = Record<string, Record<string, (() => unknown) | { load: () => unknown }>>;

const files = readdirSync('src', { recursive: true, encoding: 'utf8' });

/** All lines of the tables in which the subsystems list their screens, tiles and services. */
const lines = files
  .filter((file) => /(?<!^lib\/)(routes|tiles)\.ts$|services\.ts$/.test(file))
  .flatMap((file) => {
    const table: Table = require(join('../../src', file));
    return Object.values(table)
      .flatMap(Object.entries)
      .map(([name, line]) => [name, file, typeof line === 'function' ? line : line.load] as const);
  });

test.each(lines)('%s of %s can be loaded', (_name, _file, load) => {
  expect(load()).toBeTruthy();
});

test('each name of server data has one loader', () => {
  const uses = /(?<!\* .*)(?:useServer(?:Data|Pages)\(\s*|\bkey = )\[\s*'([^']+)'/g;
  const names = files
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .flatMap((file) => [...readFileSync(join('src', file), 'utf8').matchAll(uses)])
    .map(([, name]) => name);
  expect(names).toContain('winners');
  expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([]);
});
