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

/** The look of the whole app: in the edition's colours, or dark on white. */
export const Theme = {
  options: ['program_default', 'white'],
  /** The chosen theme; empty before the member is known. */
  setTheme: '',

  set() {
    const white = Lib.Feed.shouldDisplayWhiteTheme() && Lib.Program.is('gleam-play');
    Theme.setTheme = handles.devTheme || (white ? 'white' : 'program_default');
    Store.set('theme', Theme.setTheme);
    return Theme.setTheme;
  },

  /** Chosen for the first screen of a known member; until then the last one, as it will most likely be. */
  is: () =>
    Theme.setTheme ||
    (Lib.Member.current.guid ? Theme.set() : Store.get('theme', 'program_default')),
  isDefault: () => !isWhite(),

  background: () => (isWhite() ? Colors.gpGray : Colors.background()),
  /** The toolbar's background and its bottom border. */
  toolbar: () => (isWhite() ? [Colors.gray, Colors.gray] : Lib.Program.colors().slice(0, 2)),
  navBar: () => (isWhite() ? Colors.gray : Colors.background()),
  contrastColor: (useEdition = false, fallback?: string) =>
    isWhite()
      ? Colors.deep(Colors.gpGreenLight, onPage)
      : Colors.contrastColor(useEdition, fallback),

  text(kind: TextKind = 'title') {
    switch (kind) {
      case 'sub':
        return isWhite() ? softLetters : Colors.lightGray;
      case 'disclaimer':
        return isWhite() ? softLetters : Colors.disclaimerGray;
      case 'contrast':
        return Theme.contrastColor();
      default:
        return isWhite() ? Colors.gray : Colors.offWhite;
    }
  },

  /** The edition's gold for letters. On white it has to be deeper. */
  gold: (isOnWhite = isWhite()) =>
    isOnWhite ? Colors.deep(Colors.getGold(), onPage) : Colors.getGold(),

  /** What a progress bar on the page has still to fill: faint, or an empty one would look full. */
  track: () => (isWhite() ? Colors.offWhite : 'rgba(255, 255, 255, 0.25)'),

  /** Text stands on colour in the default theme only. */
  textShadow: (extra?: TextStyle): TextStyle =>
    Theme.isDefault()
      ? {
          textShadowColor: 'rgba(0, 0, 0, 0.2)',
          textShadowOffset: { width: -1, height: 3 },
          textShadowRadius: 2,
          ...extra,
        }
      : {},

  /** Cards lift off a white ground; `force` lifts them off a coloured one too. */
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

/** How much letters have to stand out from white, to be read on the white theme's page too. */
const onPage = 5.2;

/** They stand back from the titles, and can be read on the grey of the tabs too. */
const softLetters = '#585858';

const isWhite = () => Theme.is() === 'white';
