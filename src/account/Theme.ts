import type { TextStyle, ViewStyle } from 'react-native';
import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { Store } from '../lib/Store';
import { Colors } from './Colors';

declare module '../lib/handles' {
  interface Handles {
    devTheme?: string | null;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    theme: string;
  }
}

type TextKind = 'title' | 'sub' | 'contrast' | 'disclaimer';

/** The look of the app: the edition's colours, or dark text on white. */
export const Theme = {
  options: ['program_default', 'white'],
  /** The chosen theme, or an empty text before the member is known. */
  setTheme: '',

  set() {
    const white = Lib.Feed.shouldDisplayWhiteTheme() && Lib.Program.is('gleam-play');
    Theme.setTheme = handles.devTheme || (white ? 'white' : 'program_default');
    Store.set('theme', Theme.setTheme);
    return Theme.setTheme;
  },

  /** Returns the theme. Before the member is known, the one from the last start is the best guess. */
  is: () =>
    Theme.setTheme ||
    (Lib.Member.current.guid ? Theme.set() : Store.get('theme', 'program_default')),
  isDefault: () => !isWhite(),

  background: () => (isWhite() ? Colors.gpGray : Colors.background()),
  /** The colours of the toolbar's background and its bottom border. */
  toolbar: () => (isWhite() ? [Colors.gray, Colors.gray] : Lib.Program.colors().slice(0, 2)),
  navBar: () => (isWhite() ? Colors.gray : Colors.background()),
  contrastColor: (useEdition = false, fallback?: string) =>
    isWhite()
      ? Colors.darkened(Colors.gpGreenLight, onPage)
      : Colors.contrastColor(useEdition, fallback),

  text(kind: TextKind = 'title') {
    switch (kind) {
      case 'sub':
        return isWhite() ? softText : Colors.lightGray;
      case 'disclaimer':
        return isWhite() ? softText : Colors.disclaimerGray;
      case 'contrast':
        return Theme.contrastColor();
      default:
        return isWhite() ? Colors.gray : Colors.offWhite;
    }
  },

  /** The edition's gold for text. On white it is darker, so that it can be read. */
  gold: (isOnWhite = isWhite()) =>
    isOnWhite ? Colors.darkened(Colors.getGold(), onPage) : Colors.getGold(),

  /** The unfilled part of a progress bar. It is faint, because an empty bar would look full otherwise. */
  track: () => (isWhite() ? Colors.offWhite : 'rgba(255, 255, 255, 0.25)'),

  // Only the default theme has text on a coloured background.
  textShadow: (extra?: TextStyle): TextStyle =>
    Theme.isDefault()
      ? {
          textShadowColor: 'rgba(0, 0, 0, 0.2)',
          textShadowOffset: { width: -1, height: 3 },
          textShadowRadius: 2,
          ...extra,
        }
      : {},

  /** The shadow of cards on a white page. With `force`, cards on a coloured page have it too. */
  shadow: (extra?: ViewStyle, force = false): ViewStyle =>
    force || !Theme.isDefault()
      ? {
          shadowColor: Colors.shadow,
          shadowOffset: { width: 0, height: 4 },
          shadowOpacity: 0.25,
          shadowRadius: 3.84,
          elevation: 10,
          ...extra,
        }
      : {},
};

/** The contrast with white that text needs to be readable on the page of the white theme, too. */
const onPage = 5.2;

/** Lighter than titles, but still readable on the grey tabs. */
const softText = '#585858';

const isWhite = () => Theme.is() === 'white';
