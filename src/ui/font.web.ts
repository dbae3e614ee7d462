import { Figtree_400Regular as regular } from '@expo-google-fonts/figtree/400Regular';
import { Figtree_700Bold as bold } from '@expo-google-fonts/figtree/700Bold';

/** The app's typeface. Its files are on their way before the first text is drawn. */
export const fontFamily = 'Figtree, system-ui, sans-serif';

for (const [file, weight] of [
  [regular, '100 500'],
  [bold, '600 900'],
]) {
  // "block": a text waits a moment for its letters rather than change them before the member's eyes.
  const face = new FontFace('Figtree', `url(${file})`, {
    weight: String(weight),
    display: 'block',
  });
  document.fonts.add(face);
  face.load().catch(() => {
    // The browser's own letters serve as well.
  });
}
