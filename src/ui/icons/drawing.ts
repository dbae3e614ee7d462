import { Colors } from '../../account/Colors';

/** The colours of a drawing: the main colour, and then those of other parts. */
export type Fills = readonly [string, ...string[]];

export interface Drawing {
  fills: Fills;
  /** The size of the icon. Only `linear_gradient` uses it. */
  height?: number;
  width?: number;
}

/** Returns the text of an SVG document. */
export type Icon = (drawing: Drawing) => string;

const lines = (...tags: string[]) => tags.join('\n      ');

export const svg = (width: number, height: number, ...tags: string[]) => `
      ${lines(
        `<svg width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" fill="none" xmlns="http://www.w3.org/2000/svg">`,
        ...tags,
        '</svg>',
      )}
      `;

export const group = (attributes: string, ...tags: string[]) =>
  lines(`<g ${attributes}>`, ...tags, '</g>');

export const path = (fill: string, d: string, attributes = '') =>
  `<path d="${d}" fill="${fill}"${attributes}/>`;

/** Makes inner contours holes, whatever their direction. */
export const evenOdd = ' fill-rule="evenodd" clip-rule="evenodd"';

/** An icon with a single path in the main colour. */
export const plain =
  (width: number, height: number, d: string, attributes?: string): Icon =>
  ({ fills: [color] }) =>
    svg(width, height, path(color, d, attributes));

interface Shadow {
  id?: string;
  /** The bounds of the parts with the shadow: left, top, width, height. */
  box: readonly [number, number, number, number];
  offset?: readonly [number, number];
  blur?: number;
  opacity?: number;
}

/** Adds a soft black shadow to parts of any colour. */
export function shadowed(shadow: Shadow, ...tags: string[]) {
  const { id = 'filter0_d', box, offset = [0, 2], blur = 1, opacity = 0.25 } = shadow;
  const [x, y, width, height] = box;
  const [dx, dy] = offset;
  const left = Math.min(0, dx - 2 * blur);
  const top = Math.min(0, dy - 2 * blur);
  const right = Math.max(0, dx + 2 * blur);
  const bottom = Math.max(0, dy + 2 * blur);
  return lines(
    group(`filter="url(#${id})"`, ...tags),
    '<defs>',
    `<filter id="${id}" x="${x + left}" y="${y + top}" width="${width + right - left}" height="${height + bottom - top}" filterUnits="userSpaceOnUse" color-interpolation-filters="sRGB">`,
    '<feFlood flood-opacity="0" result="BackgroundImageFix"/>',
    '<feColorMatrix in="SourceAlpha" type="matrix" values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 127 0"/>',
    `<feOffset dx="${dx}" dy="${dy}"/>`,
    `<feGaussianBlur stdDeviation="${blur}"/>`,
    `<feColorMatrix type="matrix" values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 ${opacity} 0"/>`,
    '<feBlend mode="normal" in2="BackgroundImageFix" result="effect1_dropShadow"/>',
    '<feBlend mode="normal" in="SourceGraphic" in2="effect1_dropShadow" result="shape"/>',
    '</filter>',
    '</defs>',
  );
}

/** Large enough for all outlined icons with their strokes. */
const region = 'x="-20" y="-20" width="140" height="140"';

/**
 * A shape with a coloured outline, also around its holes. The outline is half as wide as the stroke. Holes that
 * are narrower than the stroke disappear.
 */
export const banded = (fill: string, d: string, band: string, strokeWidth: number, rule = '') =>
  lines(
    `<mask id="path-1-outside-1" maskUnits="userSpaceOnUse" ${region} fill="black">`,
    `<rect fill="white" ${region}/>`,
    path('black', d, rule),
    '</mask>',
    // The fill extends below the outline. Otherwise, the background would show between them.
    path(fill, d, `${rule} stroke="${fill}" stroke-width="3"`),
    `<path d="${d}" stroke="${band}" stroke-width="${strokeWidth}" stroke-linejoin="round" mask="url(#path-1-outside-1)"/>`,
  );

/** An icon with a single path in the main colour and an outline in the second one. */
export const outlined =
  (width: number, height: number, strokeWidth: number, d: string, rule?: string): Icon =>
  ({ fills: [color, outline = Colors.offWhite] }) =>
    svg(width, height, banded(color, d, outline, strokeWidth, rule));
