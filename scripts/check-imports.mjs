// Checks the rules for imports in ARCHITECTURE.md: files import only from their own layer and those below it,
// there are no circular imports, and services are used through Lib. It also finds files that nothing imports.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, normalize } from 'node:path/posix';

const layers = [
  ['the platform', /^src\/platform\//],
  ['the core services', /^src\/lib\//],
  ['the application state', /^src\/app\/state\//],
  ['the services of the account', /^src\/account\/[^/]+\.ts$/],
  ['the UI kit', /^src\/ui\//],
  ['the features', /^src\/(?!app\/|tiles\/)/],
  ['the tiles of rooms', /^src\/tiles\//],
  ['the app shell', /^src\/app\//],
];

const layerOf = (file) => layers.findIndex(([, files]) => files.test(file));
const isAppCode = (file) => !/\.test\.tsx?$/.test(file);

const modulesIn = (folder) =>
  readdirSync(folder, { recursive: true })
    .map((file) => join(folder, file.replaceAll('\\', '/')))
    .filter((file) => /\.tsx?$/.test(file));

const files = modulesIn('src').filter(isAppCode);
const imports = new Map(files.map((file) => [file, importsOf(file)]));
const serviceTables = files.filter((file) => /\/services\.ts$/.test(file));
const problems = [
  ...upwardImports(),
  ...circles(),
  ...importedServices(),
  ...lateListeners(),
  ...earlyUses(),
  ...forgottenFiles(),
];

for (const problem of problems) console.error(problem);
process.exitCode = problems.length ? 1 : 0;

function importsOf(file) {
  // Types may come from anywhere, because they don't exist at runtime.
  const statements = /^(?:import|export)\s(?!type\b)(?:[^'"]*?\sfrom\s)?['"](\.[^'"]+)['"]/gm;
  return [...readFileSync(file, 'utf8').matchAll(statements)]
    .map(([, path]) => fileAt(normalize(join(dirname(file), path))))
    .filter(Boolean);
}

function fileAt(path) {
  return ['.ts', '.tsx', '.web.ts', '.web.tsx', ''].map((end) => path + end).find(existsSync);
}

function upwardImports() {
  return files.flatMap((file) =>
    imports
      .get(file)
      .filter((imported) => layerOf(imported) > layerOf(file))
      .map((imported) => {
        const [own] = layers[layerOf(file)];
        const [other] = layers[layerOf(imported)];
        return `${file} imports ${imported}: ${own} must not import from ${other}. Use Lib inside a function instead.`;
      }),
  );
}

function circles() {
  const found = [];
  const done = new Set();
  const visit = (file, path) => {
    if (path.includes(file)) {
      found.push(`Circular import: ${[...path.slice(path.indexOf(file)), file].join(' -> ')}`);
    } else if (!done.has(file)) {
      for (const imported of imports.get(file) ?? []) visit(imported, [...path, file]);
      done.add(file);
    }
  };
  for (const file of files) visit(file, []);
  return found;
}

function importedServices() {
  const services = new Set(
    serviceTables.flatMap((table) => listedIn(readFileSync(table, 'utf8'), table)),
  );
  return files.flatMap((file) =>
    imports
      .get(file)
      .filter((imported) => services.has(imported))
      .map((imported) => `${file} imports ${imported}: services are used through Lib.`),
  );
}

/** Finds services that would miss the events before their first use. */
function lateListeners() {
  return serviceTables.flatMap((table) => {
    const [services] = readFileSync(table, 'utf8').split('export const listeners');
    return listedIn(services, table)
      .filter((file) => /^Trigger\.(on|once|next)\(/m.test(readFileSync(file, 'utf8')))
      .map((file) => `${file} listens to events: ${table} must list it under "listeners".`);
  });
}

/** Finds uses of Lib outside functions, where the services may not be available yet. */
function earlyUses() {
  return files
    .filter((file) => !/index\.ts$/.test(file))
    .flatMap((file) =>
      linesOutsideFunctions(file)
        .filter(({ text }) => /^[^/*`]*(?<!typeof )\bLib\./.test(text) && !isDefault(text))
        .map(({ number }) => `${file}:${number} uses Lib while the module loads.`),
    );
}

/** Default values of parameters are allowed, because they are read at each call. */
function isDefault(text) {
  return /(^\s|\().* = Lib\./.test(text);
}

/** Relies on the formatter, which indents the body of each function. */
function linesOutsideFunctions(file) {
  const lines = [];
  let functionIndent = Number.POSITIVE_INFINITY;
  for (const [index, line] of readFileSync(file, 'utf8').split('\n').entries()) {
    const indent = line.search(/\S/);
    if (indent < 0 || indent > functionIndent) continue;
    const [text] = line.split(/=>|\bfunction\b|\).*\{$/);
    functionIndent = text === line ? Number.POSITIVE_INFINITY : indent;
    lines.push({ text, number: index + 1 });
  }
  return lines;
}

/** Finds files that nothing imports, such as a service that its table doesn't list. */
function forgottenFiles() {
  const named = new Set(['src', 'sandbox', 'test', 'e2e'].flatMap(modulesIn).flatMap(namedIn));
  return [...files, ...modulesIn('sandbox/services').filter(isAppCode)]
    .filter((file) => !/index\.ts$|\.(web|d)\.tsx?$/.test(file) && !named.has(file))
    .map((file) => `${file} is not used anywhere. Does a table have to list it?`);
}

function namedIn(file) {
  const paths = readFileSync(file, 'utf8').matchAll(/['"](\.[^'"\s]+)['"]/g);
  return [...paths].map(([, path]) => fileAt(normalize(join(dirname(file), path))));
}

/** Returns the files that a table of services loads. */
function listedIn(text, table) {
  const loads = text.matchAll(/\brequire\('([^']+)'\)/g);
  return [...loads].map(([, path]) => fileAt(normalize(join(dirname(table), path))));
}
