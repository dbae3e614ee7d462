import type { IconName } from '../../src/ui/icons/SVGList';
import {
  background,
  box,
  circle,
  dark,
  group,
  hashOf,
  icon,
  light,
  line,
  lines,
  type Pair,
  pairFor,
  picture,
  shape,
  text,
} from './canvas';

/** A symbol on a coloured background, for headers and tiles. */
export function scene(symbol: IconName, pair: Pair, width = 1000, height = 500): string {
  const [x, y] = [width / 2, height / 2];
  return picture(
    width,
    height,
    background(width, height, pair),
    circle(width * 0.85, height * 0.1, height * 0.5, '#ffffff', 0.1),
    circle(width * 0.1, height, height * 0.4, '#ffffff', 0.08),
    icon(symbol, x, y, height * 0.5, '#ffffff', dark(pair[0])),
  );
}

/** A symbol without a background. */
export const symbol = (name: IconName, color: string, size = 256) =>
  picture(size, size, icon(name, size / 2, size / 2, size * 0.9, color, '#ffffff'));

/** The background of a quiz, for light text. */
export function quizBackground(name: string): string {
  const marks = Array.from({ length: 28 }, (_, index) => {
    const x = 80 + (index % 4) * 200 + (Math.floor(index / 4) % 2) * 90;
    const y = 110 + Math.floor(index / 4) * 190;
    const turn = (hashOf(`${name} ${index}`) % 60) - 30;
    return group(`rotate(${turn} ${x} ${y})`, text('?', x, y + 40, 120, { color: '#b79cff' }));
  });
  return picture(
    750,
    1334,
    background(750, 1334, ['#1d1140', '#4a2b8f']),
    `<g opacity="0.1">${marks.join('')}</g>`,
  );
}

const reviews = [
  ['My first gift card took four days.', 'Jamie L.'],
  ['Free coffee every week. Enough said.', 'Sam K.'],
  ['I play anyway, so why not.', 'Robin T.'],
  ['The jersey fits and it cost me nothing.', 'Alex P.'],
  ['Support answered within the hour.', 'Casey W.'],
  ['My kids think I hacked the system.', 'Jordan M.'],
  ['Trivia on the train, points at home.', 'Devon R.'],
  ['Third gift card this month!', 'Maya R.'],
] as const;

/** Five stars with a member's review. */
export function rating(number: number): string {
  const [words, name] = reviews[(number - 1) % reviews.length] ?? reviews[0];
  const stars = Array.from({ length: 5 }, (_, index) =>
    icon('star', 190 + index * 90, 80, 76, '#f2b233'),
  );
  return picture(
    740,
    400,
    ...stars,
    lines(`“${words}”`, 370, 200, 42, 28, { color: '#2b3440', weight: 600 }),
    text(name, 370, 350, 32, { color: '#7b8794', weight: 500 }),
  );
}

/** An animated loading wheel. */
export const loader = () =>
  picture(
    64,
    64,
    `<g><animateTransform attributeName="transform" type="rotate" from="0 32 32" to="360 32 32" dur="1s" repeatCount="indefinite"/>`,
    line('M32 8 A24 24 0 1 1 8 32', '#8fa3bf', 8),
    '</g>',
  );

/** An arrow that goes around the text on its right, to the element below it. */
export const dashedArrow = () =>
  picture(
    240,
    240,
    line('M40 20 Q40 185 165 198', '#b3bdca', 8, 'stroke-dasharray="18 18"'),
    line('M138 164 L176 200 L138 232', '#b3bdca', 8),
  );

export const corner = () => picture(100, 100, shape('M0 0 L100 0 L100 100 Z', '#3aa76d'));

/** The track of a slider, or its part on one side of the handle. */
export const sliderTrack = () => picture(500, 40, box(0, 8, 500, 24, '#cfd8e3', { radius: 12 }));

/** A round seal with a short word. */
export const seal = (words: string, pair: Pair, { y = 116, size = 34, color = '#ffffff' } = {}) =>
  picture(
    240,
    240,
    icon('sun_burst', 120, 120, 236, pair[0], pair[1]),
    circle(120, 120, 84, pair[0]),
    lines(words, 120, y, size, 8, { color }),
  );

/** A plug beside its socket, for servers that are down. */
export const unplugged = () =>
  picture(
    800,
    240,
    line('M0 120 L250 120', '#5b6b80', 16),
    box(240, 70, 110, 100, '#5b6b80', { radius: 20 }),
    line('M350 100 L390 100 M350 140 L390 140', '#5b6b80', 14),
    box(470, 70, 110, 100, '#f2b233', { radius: 20 }),
    line('M580 120 L800 120', '#f2b233', 16),
    line('M420 60 L410 30 M440 180 L450 212 M400 190 L392 214', '#f2b233', 8),
  );

/** A picture whose edges are cropped by the app. */
export const extinguisher = () =>
  picture(
    400,
    400,
    group(
      'translate(50 -20)',
      box(90, 130, 120, 240, '#d8413a', { radius: 40 }),
      box(120, 84, 60, 50, '#39424f', { radius: 8 }),
      line('M120 96 L70 70 M180 96 Q250 100 240 190 L240 240', '#39424f', 16),
      box(90, 210, 120, 70, '#ffffff', { opacity: 0.9 }),
      icon('flame', 150, 245, 50, '#d8413a', '#d8413a'),
    ),
  );

/** Abstract shapes for all other pictures, always the same for a name. */
export function pattern(name: string): string {
  const pair = pairFor(name);
  const shapes = Array.from({ length: 9 }, (_, index) => {
    const seed = hashOf(`${name} ${index}`);
    return circle(
      seed % 800,
      (seed >> 3) % 500,
      40 + (seed % 120),
      index % 2 ? pair[1] : light(pair[0]),
      0.25,
    );
  });
  return picture(800, 500, background(800, 500, pair), ...shapes);
}
