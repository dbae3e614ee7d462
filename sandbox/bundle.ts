/*
 * Bundles a script for the browser with esbuild, once per path for as long as the process runs.
 */
import { join } from 'node:path';
import { build } from 'esbuild';

const bundles = new Map<string, Promise<string>>();

/** Returns a script of this folder, bundled for browsers. */
export function bundle(path: string): Promise<string> {
  // The map holds the promise, not the text, so requests that come during a build share it.
  const made = bundles.get(path) ?? make(path);
  bundles.set(path, made);
  return made;
}

async function make(path: string): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: [join(__dirname, path)],
    bundle: true,
    write: false,
    target: 'es2022',
  });
  // With write set to false, esbuild returns the result in memory and leaves no file behind.
  return outputFiles[0]?.text ?? '';
}
