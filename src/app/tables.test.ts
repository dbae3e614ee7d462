import { readdirSync } from 'node:fs';
import { join } from 'node:path';

type Table = Record<string, Record<string, (() => unknown) | { load: () => unknown }>>;

/** Every line of the tables in which the subsystems list their screens, tiles and services. */
const lines = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => /(?<!^lib\/)(routes|tiles)\.ts$|services\.ts$/.test(file))
  .flatMap((file) => {
    const table: Table = require(join('../../src', file));
    const { toCome, ...built } = table;
    return Object.values(built)
      .flatMap(Object.entries)
      .map(([name, line]) => [name, file, typeof line === 'function' ? line : line.load] as const);
  });

test.each(lines)('%s of %s is there', (_name, _file, load) => {
  expect(load()).toBeTruthy();
});
