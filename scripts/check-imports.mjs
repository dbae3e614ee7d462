// Static imports point down the layers of the house and never run in a circle. Services are reached
// through Lib: only their table names their files.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, normalize } from 'node:path';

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
const isAppCode = (file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file);

const files = readdirSync('src', { recursive: true })
  .map((file) => join('src', file))
  .filter(isAppCode);
const imports = new Map(files.map((file) => [file, importsOf(file)]));
const problems = [...upwardImports(), ...circles(), ...importedServices()];

for (const problem of problems) console.error(problem);
process.exitCode = problems.length ? 1 : 0;

function importsOf(file) {
  // Types are gone when the app runs, so they may come from anywhere.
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
        return `${file} imports ${imported}: ${own} cannot stand on ${other}. Reach it through Lib when you call it.`;
      }),
  );
}

function circles() {
  const found = [];
  const done = new Set();
  const visit = (file, path) => {
    if (path.includes(file)) {
      found.push(`Import circle: ${[...path.slice(path.indexOf(file)), file].join(' -> ')}`);
    } else if (!done.has(file)) {
      for (const imported of imports.get(file) ?? []) visit(imported, [...path, file]);
      done.add(file);
    }
  };
  for (const file of files) visit(file, []);
  return found;
}

function importedServices() {
  const services = new Set(files.filter((file) => /\/services\.ts$/.test(file)).flatMap(listedIn));
  return files.flatMap((file) =>
    imports
      .get(file)
      .filter((imported) => services.has(imported))
      .map((imported) => `${file} imports ${imported}: services are reached through Lib.`),
  );
}

function listedIn(table) {
  const loads = readFileSync(table, 'utf8').matchAll(/\brequire\('([^']+)'\)/g);
  return [...loads].map(([, path]) => fileAt(normalize(join(dirname(table), path))));
}
