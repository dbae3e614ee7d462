/*
 * Draws gift cards, gear and the prizes of contests. Codes and ids are looked up in the prize
 * catalog for a name, while the colours come from the number or folder in the address, so an
 * unknown prize still gets a picture. Garments are fragments on a shared square of 512, without a
 * frame. That lets onWhite() show them as gear, and contest() shrink one into a larger scene.
 */
import { findPrize, prizes } from '../catalog/prizes';
import {
  background,
  box,
  circle,
  dark,
  group,
  icon,
  light,
  line,
  type Pair,
  pairFor,
  picture,
  shape,
  text,
} from './canvas';

/** The brands of gift cards by the codes of their provider, such as "b100528". */
export function brandCard(code: string): string {
  // Only the catalog's side is put in lower case, so the code must already be. A brand that is
  // found shows its name and first letter, others the general gift card.
  const name = prizes.find(({ provider_id }) => provider_id.toLowerCase() === code)?.short_name;
  // The letter in front is cut off before the conversion: "b100528" gives 100528, which picks
  // index 8 of the ten pairs.
  const pair = pairFor(Number(code.slice(1)));
  return name ? card(name, pair, text(name.charAt(0), 110, 137, 78)) : giftCard('', pair);
}

/** A gift card for any brand. */
export const giftCard = (value: string, pair: Pair) =>
  card(
    'Gift Card',
    pair,
    icon('gift', 110, 110, 64, '#ffffff', pair[0]),
    text(value, 580, 130, 76, { anchor: 'end' }),
  );

/**
 * Marks are painted after the pale circle at (110, 110), which is the place for an initial or
 * icon. The name and the strip come last.
 */
function card(name: string, pair: Pair, ...marks: string[]): string {
  return picture(
    640,
    408,
    background(640, 408, pair, 36),
    circle(560, 60, 190, '#ffffff', 0.13),
    circle(620, 370, 120, '#ffffff', 0.1),
    circle(110, 110, 56, '#ffffff', 0.25),
    ...marks,
    text(name, 60, 300, 50, { anchor: 'start' }),
    box(60, 356, 130, 8, '#ffffff', { radius: 4, opacity: 0.7 }),
  );
}

/** Several cards in a stack. */
export function cardFan(count: number): string {
  const cards = Array.from({ length: count }, (_, index) => {
    // Turns are spread evenly around zero: five cards get -26, -13, 0, 13 and 26 degrees.
    const turn = (index - (count - 1) / 2) * 13;
    // Steps of three spread the cards over the list of pairs: five cards use the indexes 0, 3, 6,
    // 9 and 2.
    const pair = pairFor(index * 3);
    // SVG applies these from right to left: the card is shrunk, moved and then turned. The turning
    // point (400, 900) lies far below the picture, which makes the cards fan out like a hand.
    return group(
      `rotate(${turn} 400 900) translate(290 120) scale(0.7)`,
      box(0, 0, 320, 204, pair[0], { radius: 22 }),
      circle(250, 50, 70, '#ffffff', 0.18),
      text('$5', 160, 130, 84),
    );
  });
  return picture(800, 400, ...cards);
}

type Garment = (pair: Pair) => string;

/**
 * The outline shared by the tee, jersey, hoodie and jacket. Its neck runs from (215, 82) to (297,
 * 82), and collars drawn on top use the same points.
 */
const sleeves =
  'M150 120 L215 82 Q256 118 297 82 L362 120 L438 214 L380 258 L352 226 L352 430 L160 430 L160 226 L132 258 L74 214 Z';

const tee: Garment = ([color, trim]) =>
  shape(sleeves, color) +
  line('M215 82 Q256 118 297 82', trim, 10) +
  icon('star', 256, 250, 90, trim);

/**
 * The keys are also the words that gear() looks for, in this order. A name with both "cap" and
 * "mug" gives a cap, so a new key changes the matching too.
 */
const garments = {
  jersey: ([color, trim]) =>
    shape(sleeves, color) +
    line('M215 82 Q256 132 297 82', trim, 14) +
    line('M352 240 L352 424 M160 240 L160 424', trim, 12) +
    line('M88 222 L128 252 M424 222 L384 252', trim, 12) +
    text('12', 256, 320, 130, { color: trim }),
  hoodie: ([color, trim]) =>
    shape(sleeves, color) +
    shape('M196 96 Q256 20 316 96 Q256 160 196 96 Z', dark(color, 0.3)) +
    line('M236 130 L234 190 M276 130 L278 190', trim, 7) +
    shape('M196 320 L316 320 L338 400 L174 400 Z', dark(color, 0.2)) +
    icon('star', 256, 246, 70, trim),
  jacket: ([color, trim]) =>
    shape(sleeves, color) +
    line('M256 108 L256 426', trim, 8) +
    shape('M215 82 L256 120 L297 82 L286 66 L226 66 Z', trim) +
    icon('star', 206, 210, 46, trim),
  cap: ([color, trim]) =>
    shape('M116 300 Q110 130 256 126 Q402 130 396 300 Z', color) +
    line(
      'M256 126 L256 296 M186 142 Q168 220 172 296 M326 142 Q344 220 340 296',
      dark(color, 0.2),
      5,
    ) +
    shape(
      'M96 300 Q256 250 416 300 Q452 350 372 356 Q256 306 140 356 Q60 350 96 300 Z',
      dark(color, 0.3),
    ) +
    circle(256, 126, 12, trim) +
    icon('star', 256, 216, 84, trim),
  // The bobble comes first, so that the crown covers its lower part. The brim is last and hides
  // the crown's lower edge.
  hat: ([color, trim]) =>
    circle(256, 104, 46, trim) +
    shape('M120 330 Q110 130 256 126 Q402 130 392 330 Z', color) +
    line('M126 250 L386 250', trim, 18) +
    box(104, 318, 304, 78, dark(color, 0.2), { radius: 30 }),
  // The folded edge is painted after the stripes, so that it covers their right ends.
  blanket: ([color, trim]) =>
    box(96, 130, 320, 260, color, { radius: 26 }) +
    box(96, 190, 320, 30, trim, { opacity: 0.9 }) +
    box(96, 300, 320, 30, trim, { opacity: 0.9 }) +
    shape('M416 150 L416 390 Q350 380 340 300 Q346 200 416 150 Z', dark(color, 0.25)) +
    icon('star', 210, 260, 60, '#ffffff'),
  // The handle's ends lie under the body, which reaches to x 360, so the two join without a gap.
  mug: ([color, trim]) =>
    line('M350 200 Q440 200 430 270 Q424 340 346 330', color, 30) +
    box(130, 150, 230, 260, color, { radius: 34 }) +
    icon('star', 245, 280, 100, trim),
  tee,
} satisfies Record<string, Garment>;

/** The drawings of gear, by a word in its name. */
export function gear(id: number): string {
  // An unknown id is treated as a tee. A known prize without any of the words also gets one,
  // through the default in the next line.
  const name = findPrize(id)?.name.toLowerCase() ?? 'tee';
  const [, draw = tee] = Object.entries(garments).find(([kind]) => name.includes(kind)) ?? [];
  return onWhite(draw(pairFor(id)));
}

export const shirt = (pair: Pair) => onWhite(tee(pair));

export const jersey = (pair: Pair) => onWhite(garments.jersey(pair));

const onWhite = (drawing: string) =>
  picture(
    512,
    512,
    circle(256, 256, 250, light('#c9d6e8', 0.45)),
    shape('M120 452 Q256 424 392 452 Q256 480 120 452 Z', '#9fb0c8', 'opacity="0.45"'),
    drawing,
  );

/** The prize of a drawing. */
export function contest(folder: string): string {
  const pair = pairFor(folder);
  // "jersey" is tested before "card", so it wins when a folder has both. Scaling by 0.82 and
  // moving puts the jersey's centre at about (400, 250), the middle of the picture and of the
  // rays.
  const prize = folder.includes('jersey')
    ? group('translate(190 40) scale(0.82)', garments.jersey(['#ffffff', pair[0]]))
    : folder.includes('card')
      ? group('rotate(-8 400 250)', box(230, 140, 340, 216, '#ffffff', { radius: 26 })) +
        group('rotate(-8 400 250)', text('$5', 400, 286, 110, { color: pair[0] }))
      : icon('gift', 400, 250, 250, '#ffffff');
  // Twelve steps of 30 degrees close the circle. Each ray is 550 long, more than the 472 or so
  // from the middle to a corner, so its outer edge stays out of sight.
  const rays = Array.from({ length: 12 }, (_, index) =>
    group(
      `rotate(${index * 30} 400 250)`,
      shape('M400 250 L370 -300 L430 -300 Z', '#ffffff', 'opacity="0.1"'),
    ),
  );
  return picture(800, 500, background(800, 500, pair), ...rays, prize);
}
