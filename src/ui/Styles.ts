/*
 * Builds the looks of buttons from colours and collects other styles by where they are used.
 * `filled` turns one colour into a matching background, text and shadow, the `button` table gives
 * each result a name, and `buttonStyles` finds an entry by a name known only at run time.
 * Everything is computed once, when the module loads, so a later change of a colour or of the
 * screen height does not reach these styles.
 */
import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Colors } from '../account/Colors';
import { Dimensions } from './Dimensions';

/** The styles that a type of button adds to `base`. */
export interface ButtonStyles {
  /**
   * A part or key left out keeps what `base` has: `placeholder` changes only the background
   * colour. Overrides must use the same key as `base`. That is why `picker` sets `marginTop: 0`
   * beside `margin: 0`, since the specific `marginTop: 20` of the base would win over the
   * shorthand.
   */
  background?: ViewStyle;
  text?: TextStyle;
  /**
   * Most types only tint the shadow. `picker` removes it with both an opacity and an elevation of
   * 0, because Android draws shadows by elevation.
   */
  dropShadow?: ViewStyle;
}

/**
 * Makes a borderless button from a single colour. The border width of 0 is needed to cancel the 1
 * point border in `base`.
 */
const filled = (color: string): ButtonStyles => {
  // All three parts use this adjusted colour and not the one passed in. The text colour in
  // particular has to be picked against the background that is really drawn.
  const backgroundColor = Colors.readableBackground(color);
  return {
    background: { backgroundColor, borderWidth: 0 },
    text: { color: Colors.textOn(backgroundColor) },
    dropShadow: { shadowColor: backgroundColor },
  };
};

/**
 * Shared by `prize` and `prizeChosen`, so a button keeps its height and place when it switches
 * between them. The radius is half the height, 22 of 44, which makes the ends round. Both entries
 * spread it first and then add their own border.
 */
const pill = { height: 44, borderRadius: 22, marginTop: 10, marginBottom: 0 };

/**
 * The keys are the names that `buttonStyles` accepts, so renaming one makes lookups of the old
 * name return undefined. That includes `base` and `disabledBase`, which sit in the same table. A
 * `disabled` entry is tied to its partner by name alone, and several share a colour:
 * `disabledTeal` and `disabledFadedBlue` both use `Colors.disabledBlue`. `satisfies` checks the
 * shape of each entry but keeps the exact keys, which the cast in `buttonStyles` relies on. The
 * own-property check there keeps inherited names such as "toString" from counting as types.
 */
const button = {
  base: {
    background: {
      height: 54,
      marginTop: 20,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'white',
      borderWidth: 1,
      borderColor: '#ddd',
      borderRadius: 7,
    },
    text: { color: Colors.gray, fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
    dropShadow: { shadowColor: Colors.mediumGray },
    /** A text that replaces a button after it was pressed. */
    status: { alignItems: 'center', justifyContent: 'center', marginTop: 20 },
  },
  disabledBase: filled(Colors.disabledGray),
  placeholder: { background: { backgroundColor: Colors.disabledGray } },
  gray: filled(Colors.gray6),
  lightGray: { background: { backgroundColor: Colors.offWhite3 }, text: { color: Colors.gray } },
  small: {
    background: { height: 35, borderRadius: 17, borderWidth: 0 },
    text: { color: Colors.offWhite, fontSize: 14 },
  },
  primary: filled(Colors.green),
  blue: filled(Colors.blue),
  purple: filled(Colors.purple),
  disabledBlue: filled(Colors.disabledBlue),
  red: filled(Colors.red),
  disabledRed: filled(Colors.disabledRed),
  green: filled(Colors.green),
  disabledGreen: filled(Colors.disabledGreen),
  lightNavy: filled(Colors.lightNavy),
  prize: { background: { ...pill, borderWidth: 0.75 }, text: { fontSize: 14 } },
  prizeChosen: {
    background: {
      ...pill,
      borderWidth: 0,
      backgroundColor: Colors.readableBackground(Colors.blue),
    },
    text: { color: Colors.offWhite, fontSize: 14 },
    dropShadow: { shadowColor: Colors.blue },
  },
  picker: {
    background: { height: 50, margin: 0, marginTop: 0, borderWidth: 0, borderRadius: 0 },
    text: { fontSize: 18 },
    dropShadow: { shadowOpacity: 0, elevation: 0 },
  },

  // Editions of leagues
  teal: filled(Colors.teal2),
  disabledTeal: filled(Colors.disabledBlue),
  fadedBlue: filled(Colors.fadedBlue),
  disabledFadedBlue: filled(Colors.disabledBlue),
  ggGreen: filled(Colors.ggGreen),
  disabledGgGreen: filled(Colors.green),

  gpGreen: filled(Colors.gpGreenLight),
  disabledGpGreen: filled(Colors.disabledGreen),
  gpGreenLight: filled(Colors.gpGreenLight),
  disabledGpGreenLight: filled(Colors.disabledGreen),
  gpRust: filled(Colors.gpRust),

  lpPeach: filled(Colors.lpPeach),
  disabledLpPeach: filled(Colors.lpDustyRose),
  lpMauveDark: filled(Colors.lpMauveDark),
  disabledLpMauveDark: filled(Colors.lpMauveDark),
  lpDustyRose: filled(Colors.lpDustyRose),
  disabledLpDustyRose: filled(Colors.lpDustyRose),

  trackBlue: filled(Colors.trackBlue),
  disabledTrackBlue: filled(Colors.fadedBlue),
  trackRed: filled(Colors.trackRed),
  disabledTrackRed: filled(Colors.fadedBlue),
} satisfies Record<string, ButtonStyles & { status?: ViewStyle }>;

/** Styles that screens share. */
export const Styles = {
  button,

  form: StyleSheet.create({
    textInputWrapper: { margin: 0 },
    textInput: { height: 50 },
    text: { width: '50%', color: Colors.gray6, fontSize: 14, fontWeight: 'normal' },
    select: {
      height: 50,
      flexDirection: 'row',
      alignItems: 'center',
      borderBottomWidth: 1,
      borderBottomColor: '#ccc',
    },
    selectLabel: { width: '50%', color: Colors.gray6, fontSize: 14, fontWeight: 'normal' },
    selectDropdown: { width: '50%', height: 20 },
  }),

  text: StyleSheet.create({
    h1: { color: 'black', fontSize: 26 },
    h2: { color: 'black', fontSize: 22 },
    h3: { color: 'black', fontSize: 18 },
    title: { color: '#3D81F1', fontWeight: 'bold' },
    centered: {
      height: 50,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      fontSize: 16,
      textAlign: 'center',
    },
    bold: { fontWeight: 'bold' },
    points: {
      paddingHorizontal: 12,
      paddingVertical: 4,
      backgroundColor: 'white',
      borderWidth: 2,
      borderColor: Colors.gold,
      borderRadius: 20,
    },
    pointsText: { color: Colors.gold, fontWeight: 'bold' },
  }),

  layout: StyleSheet.create({
    innerContainer: { borderRadius: 10 },
    container: { flex: 1, backgroundColor: 'white' },
    drawer: { flex: 1, backgroundColor: 'white' },
    loading: {
      alignItems: 'center',
      justifyContent: 'center',
      marginTop: Dimensions.SCREEN_HEIGHT / 2.5,
    },
    toolbar: { height: 56, backgroundColor: '#E9EAED' },
  }),

  list: StyleSheet.create({
    item: { backgroundColor: 'white', borderWidth: 1, borderColor: '#ddd' },
    text: { color: 'gray', fontSize: 14, fontWeight: 'bold', textAlign: 'center' },
    listView: { flex: 1, backgroundColor: 'white' },
  }),

  /** Styles by the names of HTML elements. */
  html: StyleSheet.create({
    a: { color: Colors.darkened(Colors.blue), fontWeight: '300' },
  }),
};

/** Returns the styles of a type of button, or undefined for an unknown type. */
export const buttonStyles = (type: string): ButtonStyles | undefined =>
  Object.hasOwn(button, type) ? button[type as keyof typeof button] : undefined;
