/*
 * Builds SVG pictures as plain strings. The small helpers return fragments of markup, and
 * picture() joins them in the order given, so a later fragment is painted over an earlier one.
 * Colours travel as pairs, either split from a text such as "#0b3c5d,#d9b310" or picked from a
 * fixed list by a hash of a name. Nothing here is random, so equal input gives equal markup.
 * Shading goes through mix(), which needs colours in the six-digit "#rrggbb" form.
 */
import { type IconName, SVGList } from '../../src/ui/icons/SVGList';

/** Pairs of matching colours. The first one is the background. */
export type Pair = readonly [string, string];

/**
 * The order and length of this list decide which pair a name gets, so adding or moving an entry
 * recolours existing pictures.
 */
const PAIRS: [Pair, ...Pair[]] = [
  ['#2f6fed', '#8fd3ff'],
  ['#7a3ff2', '#ff8fd6'],
  ['#0f9d7a', '#b6f09c'],
  ['#f2643d', '#ffd166'],
  ['#d43d6a', '#ffb4a2'],
  ['#1c7293', '#9ae5de'],
  ['#b3541e', '#ffcf8b'],
  ['#3d4db7', '#a6c1ff'],
  ['#2e8b57', '#e3f6b8'],
  ['#8c2f6b', '#ffc2e2'],
];

/** Returns a number that is always the same for a name. */
export function hashOf(name: string): number {
  // "a" gives 7 * 31 + 97 = 314, and "ab" gives 314 * 31 + 98 = 9832. The remainder after each
  // letter keeps the product small enough for exact integers, however long the name is.
  let number = 7;
  for (const letter of name) number = (number * 31 + letter.charCodeAt(0)) % 1_000_003;
  return number;
}

/** Picks an item that is always the same for a name. Consecutive numbers get different ones. */
export function pick<T>(list: readonly [T, ...T[]], name: string | number): T {
  // Numbers skip the hash, so neighbours land on neighbouring items: with ten pairs, 13 gives
  // index 3. A negative number or NaN finds no item and falls back to the first.
  const number = typeof name === 'number' ? name : hashOf(name);
  return list[number % list.length] ?? list[0];
}

export const pairFor = (name: string | number): Pair => pick(PAIRS, name);

/** Returns the two colours of "#0b3c5d,#d9b310". With fewer colours, they are picked by the name. */
export function pairIn(colors: string, name: string): Pair {
  // Without a comma the second part is undefined, so the name decides. Parts after the second are
  // ignored.
  const [first, second] = colors.split(',');
  return first && second ? [first, second] : pairFor(name);
}

export function picture(width: number, height: number, ...parts: string[]): string {
  // The viewBox repeats the size, so the parts can use pixel coordinates.
  const size = `width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"`;
  // Like a photo, it can be stretched.
  const kind = 'xmlns="http://www.w3.org/2000/svg" preserveAspectRatio="none"';
  return `<svg ${kind} ${size}>${parts.join('')}</svg>`;
}

/** The background of a picture, with light from the top left. */
export function background(
  width: number,
  height: number,
  [color, light]: Pair,
  radius = 0,
): string {
  // The fill finds its gradient by the fixed id "ground", so use one background per picture. The
  // rectangle must come before other parts, or it would cover them.
  return `<defs><linearGradient id="ground" x1="0" y1="0" x2="1" y2="1">
    <stop offset="0" stop-color="${mix(color, light, 0.45)}"/><stop offset="1" stop-color="${color}"/>
    </linearGradient></defs>
    <rect width="${width}" height="${height}" rx="${radius}" fill="url(#ground)"/>`;
}

/** Draws one of the app's icons, centred at a point. */
export function icon(
  name: IconName,
  x: number,
  y: number,
  size: number,
  color: string,
  ...more: string[]
): string {
  const box = `x="${x - size / 2}" y="${y - size / 2}" width="${size}" height="${size}"`;
  // Only the opening tag is rewritten, and only if width and height are its first attributes. The
  // nested svg then gets its place from the box: size 240 centred at 256 starts at 136.
  return SVGList[name]({ fills: [color, ...more] }).replace(
    /<svg width="[^"]*" height="[^"]*"/,
    `<svg ${box}`,
  );
}

interface TextOptions {
  color?: string;
  weight?: number;
  anchor?: 'start' | 'middle' | 'end';
}

export function text(words: string, x: number, y: number, size: number, options: TextOptions = {}) {
  const { color = '#ffffff', weight = 700, anchor = 'middle' } = options;
  const font = `font-family="Figtree, Helvetica, Arial, sans-serif" font-weight="${weight}"`;
  return `<text x="${x}" y="${y}" ${font} font-size="${size}" fill="${color}" text-anchor="${anchor}">${escaped(words)}</text>`;
}

/** Draws a text in several lines with a maximum length. */
export function lines(
  words: string,
  x: number,
  y: number,
  size: number,
  length: number,
  writing?: TextOptions,
) {
  const rows: string[] = [];
  for (const word of words.split(' ')) {
    const last = rows.at(-1);
    // Leaving the space out of the sum and comparing with "<" keeps a joined row within the
    // length. With length 8, "Earn in" (4 + 2) stays on one row, but "Redeem now" (6 + 3) becomes
    // two. A longer word gets its own row and is not split.
    if (last !== undefined && last.length + word.length < length)
      rows[rows.length - 1] = `${last} ${word}`;
    else rows.push(word);
  }
  return rows.map((row, index) => text(row, x, y + index * size * 1.2, size, writing)).join('');
}

export const circle = (x: number, y: number, radius: number, color: string, opacity = 1) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}" opacity="${opacity}"/>`;

export const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  color: string,
  { radius = 0, opacity = 1 } = {},
) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${color}" opacity="${opacity}"/>`;

export const shape = (d: string, color: string, extra = '') =>
  `<path d="${d}" fill="${color}" ${extra}/>`;

export const line = (d: string, color: string, width: number, extra = '') =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${extra}/>`;

export const group = (transform: string, ...parts: string[]) =>
  `<g transform="${transform}">${parts.join('')}</g>`;

/** Mixes two colours. */
function mix(one: string, other: string, share: number): string {
  // The offsets skip the "#" and read red, green and blue. Share 0 keeps the first colour and 1
  // gives the other: black and white at 0.5 make 127.5, rounded to 128, or "#808080".
  const channels = [1, 3, 5].map((at) => {
    const [from, to] = [one, other].map((color) => Number.parseInt(color.slice(at, at + 2), 16));
    return Math.round((from ?? 0) + ((to ?? 0) - (from ?? 0)) * share);
  });
  // Without the padding, a channel below 16 would have one digit and shift the digits after it.
  return `#${channels.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
}

export const dark = (color: string, share = 0.5) => mix(color, '#0b1020', share);

export const light = (color: string, share = 0.5) => mix(color, '#ffffff', share);

function escaped(words: string): string {
  // The ampersand must go first, or the one in "&lt;" would be escaped again.
  return words.replaceAll('&', '&amp;').replaceAll('<', '&lt;');
}
