import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** An edition's configuration document: what a build is told about itself. */
export interface Edition {
  build: {
    program_id: string;
    app_name: string;
    package_name: string;
    /** The number of the release: stores and phones take only a higher one. */
    version: string;
    url_scheme: string;
    /** The edition's colours in one text, the first one being the main colour. */
    colors: string;
    [value: string]: unknown;
  };
  debugging: { log?: Record<string, boolean> };
  config: Record<string, unknown>;
}

const sandbox = process.env.SANDBOX_URL ?? `http://localhost:${process.env.PORT ?? 8080}`;

/** The names of all editions. */
export const editions = readdirSync(__dirname)
  .filter((file) => file.endsWith('.json'))
  .map((file) => file.replace('.json', ''));

/** Reads `editions/<slug>.json`; "{SANDBOX}" in it stands for the address of the local servers. */
export function readEdition(slug = process.env.EDITION ?? 'gleam-play', host = sandbox): Edition {
  if (!editions.includes(slug)) {
    throw new Error(`There is no edition "${slug}", only ${editions.join(', ')}`);
  }
  const text = readFileSync(join(__dirname, `${slug}.json`), 'utf8');
  return JSON.parse(text.replaceAll('{SANDBOX}', host));
}
