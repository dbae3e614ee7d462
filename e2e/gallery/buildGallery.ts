/*
 * Bundles Gallery.tsx and what it imports into one browser script, which stays in memory and is
 * returned as text.
 */
import { join } from 'node:path';
import { build } from 'esbuild';

/** Returns the script of the gallery page. It uses the `.web` version of each file. */
export async function buildGallery(): Promise<string> {
  // The order decides: these endings are tried first with `.web` in front, so `Foo.web.tsx` wins
  // over `Foo.tsx`, and the plain file is the fallback.
  const extensions = ['.tsx', '.ts', '.jsx', '.mjs', '.js', '.json'];
  const { outputFiles } = await build({
    entryPoints: [join(__dirname, 'Gallery.tsx')],
    bundle: true,
    write: false,
    format: 'iife',
    jsx: 'automatic',
    alias: { 'react-native': 'react-native-web' },
    resolveExtensions: [...extensions.map((extension) => `.web${extension}`), ...extensions],
    loader: { '.js': 'jsx', '.ttf': 'dataurl', '.png': 'dataurl' },
    define: {
      __DEV__: 'false',
      global: 'globalThis',
      'process.env.NODE_ENV': '"production"',
      'process.env.EXPO_OS': '"web"',
    },
    banner: { js: 'globalThis.process ??= { env: {} };' },
    logLevel: 'error',
  });
  return outputFiles[0]?.text ?? '';
}
