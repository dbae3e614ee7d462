import { Figtree_400Regular as regular } from '@expo-google-fonts/figtree/400Regular';
import { Figtree_700Bold as bold } from '@expo-google-fonts/figtree/700Bold';

/** The app's font. Its files are requested before the first render. */
export const fontFamily = 'Figtree, system-ui, sans-serif';

for (const [file, weight] of [
  [regular, '100 500'],
  [bold, '600 900'],
]) {
  // "block" hides texts for a moment until the font is loaded. Otherwise, the letters would visibly change.
  const face = new FontFace('Figtree', `url(${file})`, {
    weight: String(weight),
    display: 'block',
  });
  document.fonts.add(face);
  face.load().catch(() => {
    // The browser's default font is good enough.
  });
}
