/*
 * Draws the pictures of an edition: tall backgrounds, store icon, invitation, sticker and settings
 * slides. A slug leads to a colour pair through colorsOf(), which reads the build colours of a
 * known edition and otherwise lets the slug pick, and in several drawings to a symbol through
 * signOf(). The fragments are then stacked from back to front in a picture of fixed size.
 */
import { editions, readEdition } from '../../editions/readEdition';
import type { IconName } from '../../src/ui/icons/SVGList';
import {
  background,
  box,
  circle,
  dark,
  group,
  icon,
  light,
  line,
  lines,
  pairIn,
  picture,
  shape,
  text,
} from './canvas';
import { ballOf } from './sports';

/** The colours of editions. Others get a pair that is picked by their name. */
const colorsOf = (slug: string) =>
  pairIn(editions.includes(slug) ? readEdition(slug).build.colors : '', slug);

/**
 * The first matching word wins, so "track-football" gives the odometer. League stickers also rely
 * on these words: their name joins the league and its icon, and "nhl-hockey_sticks" contains
 * "hockey".
 */
const signOf = (slug: string): IconName => {
  if (slug.includes('hockey')) return ballOf('NHL');
  if (slug.includes('basketball')) return ballOf('NBA');
  if (slug.includes('baseball')) return ballOf('MLB');
  if (slug.includes('soccer')) return ballOf('MLS');
  if (slug.includes('track')) return 'odometer';
  return /football|gridiron|default/.test(slug) ? ballOf('NFL') : 'star';
};

/** A background for light text on the app's own colour. It only adds a little shade. */
export const splashBackground = (name: string) =>
  signs(
    name.replace(/-splash2?$/, ''),
    '<rect width="750" height="1334" fill="#000000" opacity="0.15"/>',
  );

/** The background of prizes in all themes, with its own colour. */
export function rewardBackground(slug: string): string {
  const [color] = colorsOf(slug);
  return signs(slug, background(750, 1334, [dark(color, 0.7), dark(color, 0.55)]));
}

/**
 * The shared frame of both tall backgrounds. The layer passed as "under" lies below the pattern: a
 * translucent shade keeps the picture see-through, while a gradient makes it opaque.
 */
function signs(slug: string, under: string): string {
  const [color, trim] = colorsOf(slug);
  // These positions count within one tile of 180 by 300. Placing a large and a small symbol in
  // opposite halves gives staggered rows when the tile repeats.
  const symbol = (x: number, y: number, size: number) =>
    icon(signOf(slug), x, y, size, light(color, 0.55), color);
  return picture(
    750,
    1334,
    `<defs><pattern id="signs" width="180" height="300" patternUnits="userSpaceOnUse">
    ${symbol(45, 60, 72)}${symbol(135, 210, 48)}</pattern></defs>`,
    under,
    '<rect width="750" height="1334" fill="url(#signs)" opacity="0.13"/>',
    circle(750, 0, 420, trim, 0.08),
  );
}

export function storeIcon(slug: string): string {
  // The icon's square of 240 has a half diagonal of about 170, so it fits inside the pale circle
  // with radius 176.
  const [color, trim] = colorsOf(slug);
  return picture(
    512,
    512,
    background(512, 512, [color, trim], 100),
    circle(256, 256, 176, '#ffffff', 0.16),
    icon(signOf(slug), 256, 256, 240, '#ffffff', color),
  );
}

export function invitation(slug: string): string {
  const [color, trim] = colorsOf(slug);
  return picture(
    1000,
    520,
    background(1000, 520, [color, trim]),
    icon('gift', 500, 210, 200, '#ffffff'),
    text('Play together, earn together', 500, 410, 56),
  );
}

/** The sticker that members get in the mail, alone or in its envelope. */
export function sticker(name: string, inEnvelope = false): string {
  const [color, trim] = colorsOf(name);
  const round = [
    circle(256, 256, 200, '#ffffff'),
    circle(256, 256, 184, color),
    `<circle cx="256" cy="256" r="160" fill="none" stroke="${trim}" stroke-width="8"/>`,
    icon(signOf(name), 256, 256, 180, '#ffffff', color),
  ];
  if (!inEnvelope) return picture(512, 512, ...round);
  // The order makes the envelope: its back, the sticker, the front and then the folds. Scaling by
  // 0.64 and moving puts the sticker's centre near (256, 204), and its lower edge near 332, above
  // the lowest point of the fold at 370.
  return picture(
    512,
    512,
    shape('M56 240 L256 96 L456 240 L456 450 L56 450 Z', '#e0cfa6'),
    group('translate(92 40) scale(0.64)', ...round),
    shape(
      'M56 240 L256 370 L456 240 L456 450 Q456 470 436 470 L76 470 Q56 470 56 450 Z',
      '#f3ead7',
    ),
    line('M64 464 L216 346 M448 464 L296 346 M56 240 L256 370 L456 240', '#d9c7a0', 6),
  );
}

/** A phone that shows a step in the settings. */
export function slide(name: string, title: string, rows: string[], chosen: number): string {
  const [color] = colorsOf(name);
  const entries = rows.map((row, index) => {
    // Rows are 88 high with gaps of 16. The fourth starts at 482 and ends at 570, so four fit into
    // the height of 600.
    const y = 170 + index * 104;
    // An index outside the rows leaves them all unmarked.
    const isChosen = index === chosen;
    return [
      box(280, y, 440, 88, isChosen ? light(color, 0.78) : '#f2f4f7', { radius: 20 }),
      text(row, 306, y + 55, 32, { anchor: 'start', color: '#2b3440', weight: 600 }),
      isChosen ? circle(680, y + 44, 22, color) : circle(680, y + 44, 18, '#c6ced9'),
    ].join('');
  });
  // The phone's boxes reach below 600 on purpose of the crop, so it seems to continue. Keep titles
  // within 24 characters: a second line would have its baseline at about 174, where the first row
  // already starts.
  return picture(
    1000,
    600,
    background(1000, 600, [light(color, 0.55), light(color, 0.9)]),
    box(236, 40, 528, 700, '#1c2330', { radius: 60 }),
    box(254, 58, 492, 700, '#ffffff', { radius: 44 }),
    lines(title, 500, 128, 38, 24, { color: '#2b3440' }),
    ...entries,
  );
}
