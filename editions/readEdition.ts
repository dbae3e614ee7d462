import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** The configuration document of an edition. */
export interface Edition {
  build: {
    program_id: string;
    app_name: string;
    package_name: string;
    /** The build number. Stores and phones accept only a higher one than the last. */
    version: string;
    url_scheme: string;
    /** The edition's colours, separated by commas. The first one is the main colour. */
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

/** Reads `editions/<slug>.json`, and replaces "{SANDBOX}" by the address of the local servers. */
export function readEdition(slug = process.env.EDITION ?? 'gleam-play', host = sandbox): Edition {
  if (!editions.includes(slug)) {
    throw new Error(`There is no edition "${slug}", only ${editions.join(', ')}`);
  }
  const text = readFileSync(join(__dirname, `${slug}.json`), 'utf8');
  return JSON.parse(text.replaceAll('{SANDBOX}', host));
}
