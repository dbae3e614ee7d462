import { Lib } from '../lib/Lib';
import { palette } from './palette';

/** A colour for each edition. `league` stands for all editions with sports and takes precedence. */
type Choice = Partial<Record<'league' | 'gleam-play' | 'my-lustre-perks' | 'track-perks', string>>;

const buttonTypes = {
  plain: {
    league: 'teal',
    'gleam-play': 'gpGreenLight',
    'my-lustre-perks': 'lpPeach',
    'track-perks': 'trackBlue',
  },
  secondary: {
    league: 'fadedBlue',
    'gleam-play': 'gpRust',
    'my-lustre-perks': 'lpMauveDark',
    'track-perks': 'fadedBlue',
  },
  tertiary: {
    league: 'ggGreen',
    'gleam-play': 'gpMustard',
    'my-lustre-perks': 'lpDustyRose',
    'track-perks': 'trackRed',
  },
} as const;

const activityStars: Record<string, string> = {
  initial_purchase: palette.flameOrange,
  app_usage: palette.activityPurple,
  goal: palette.activityBrown,
  purchase: palette.activityGreen,
  ad_supported: palette.activityBlue,
  install: palette.teal2,
};

/** The palette, and the colours that this edition uses for each purpose. */
export const Colors = {
  ...palette,

  background: () =>
    choose(
      {
        league: palette.navyBlue,
        'gleam-play': palette.darkGreen,
        'my-lustre-perks': palette.lpPurple,
        'track-perks': palette.lightBlack,
      },
      // White text can't be read on the light blue itself.
      Colors.darkened(palette.defaultLightBlue),
    ),

  navbar: () => Colors.contrastColor(true, palette.teal2),

  programBackground(luminance?: number) {
    const color = choose(
      {
        league: palette.navyBlue,
        'gleam-play': palette.gpGreenDark2,
        'my-lustre-perks': palette.lpPurple,
        'track-perks': palette.lightBlack,
      },
      Lib.Program.colors(1),
    );
    return luminance ? Colors.transformByLuminence(color, luminance) : color;
  },

  /** Returns the button type of this edition or, with `asColor`, its colour. */
  programButtonType(secondary = false, asColor = false, tertiary = false): string {
    const kind = secondary ? 'secondary' : tertiary ? 'tertiary' : 'plain';
    const type = choose(buttonTypes[kind], 'blue');
    if (!asColor || type === 'blue') return type;
    return type === 'teal' ? palette.teal2 : palette[type as keyof typeof palette];
  },

  primary: () =>
    choose(
      {
        league: palette.teal2,
        'gleam-play': palette.gpGreenLight,
        'my-lustre-perks': palette.lpPeach,
        'track-perks': palette.trackBlue,
      },
      palette.mediumGray,
    ),

  secondary: () =>
    choose(
      {
        league: palette.fadedBlue,
        'gleam-play': palette.gpRust,
        'my-lustre-perks': palette.lpMauveDark,
        'track-perks': palette.fadedBlue,
      },
      palette.mediumGray,
    ),

  tertiary: () =>
    choose(
      {
        league: palette.ggGreen,
        'gleam-play': palette.gpMustard,
        'my-lustre-perks': palette.lpDustyRose,
        'track-perks': palette.trackRed,
      },
      palette.mediumGray,
    ),

  pale(gold = false) {
    if (gold) return palette.paleGold;
    if (!Lib.Program.current.slug) return palette.lightGray;
    return choose(
      {
        'gleam-play': palette.paleGreen,
        'my-lustre-perks': palette.palePink,
        'track-perks': palette.paleRed,
      },
      palette.paleBlue,
    );
  },

  contrastColor(useEdition = false, fallback?: string): string {
    const usual = choose({ league: palette.teal2 }, Colors.getGold());
    if (!useEdition) return usual;
    return choose(
      {
        'track-perks': palette.trackRed,
        'gleam-play': palette.gpRust,
        'my-lustre-perks': palette.lpPeach,
      },
      fallback || usual,
    );
  },

  getGold: () => choose({ 'gleam-play': palette.gpMustard }, palette.gold2),

  activityStarFill: (activityType?: string) =>
    activityStars[activityType ?? ''] ?? Colors.getGold(),

  /** Darkens a colour until white text on it, or text in this colour on white, can be read. */
  darkened(color: string, contrast = readable) {
    const key = `${color} ${contrast}`;
    let tone = darkenedColors.get(key) ?? color;
    while (contrastWithWhite(tone) < contrast) tone = Colors.transformByLuminence(tone, -0.03);
    darkenedColors.set(key, tone);
    return tone;
  },

  /** Darkens a background until light text on it can be read. Gold and paler colours stay as they are. */
  readableBackground: (color: string, hasLargeText = false) =>
    isPale(color) ? color : Colors.darkened(color, hasLargeText ? readableWhenLarge : readable),
  /** Returns a readable text colour for a background: dark on gold and paler colours, otherwise light. */
  textOn: (background: string) => (isPale(background) ? palette.brown : palette.offWhite),

  hexToRgb(text: string) {
    const hex = /^#?([0-9a-f]{3}|[0-9a-f]{6})$/i.exec(text)?.[1];
    if (!hex) return null;
    const [r = 0, g = 0, b = 0] = channels(hex);
    return { r, g, b };
  },

  rgbToHex: (r: number, g: number, b: number) =>
    `#${[r, g, b].map((channel) => channel.toString(16).padStart(2, '0')).join('')}`,

  /** Makes a colour lighter with a positive luminance and darker with a negative one. −1 gives black. */
  transformByLuminence(color: string, luminance = 0) {
    const hex = color.replace(/[^0-9a-f]/gi, '');
    if (hex.length < 3) return color;
    const [r = 0, g = 0, b = 0] = channels(hex.length < 6 ? hex.slice(0, 3) : hex).map((channel) =>
      Math.round(Math.min(Math.max(0, channel + channel * luminance), 255)),
    );
    return Colors.rgbToHex(r, g, b);
  },
};

/** Caches the results of `darkened`, which many screens call at each render. */
const darkenedColors = new Map<string, string>();

/** The contrast that text needs with its background. */
const readable = 4.5;
const readableWhenLarge = 3;

/** Whether white text can't be read on the colour. */
const isPale = (color: string) => contrastWithWhite(color) < 2.25;

/** Returns 1 for white up to 21 for black. A text that is no hex colour counts as black. */
function contrastWithWhite(color: string) {
  const rgb = Colors.hexToRgb(color);
  if (!rgb) return 21;
  const [r = 0, g = 0, b = 0] = [rgb.r, rgb.g, rgb.b].map((channel) => {
    const share = channel / 255;
    return share <= 0.04 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 1.05 / (0.2126 * r + 0.7152 * g + 0.0722 * b + 0.05);
}

function choose({ league, ...editions }: Choice, otherwise: string): string {
  if (league && Lib.Program.league()) return league;
  return editions[Lib.Program.current.slug as keyof typeof editions] ?? otherwise;
}

/** Returns the red, green and blue value of "ddd" or "114805". */
function channels(hex: string) {
  const digits = hex.length === 3 ? hex.replace(/./g, '$&$&') : hex;
  return [0, 2, 4].map((start) => Number.parseInt(digits.slice(start, start + 2), 16));
}
