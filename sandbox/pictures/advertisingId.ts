/*
 * Draws two square pictures about turning on the advertising ID: a banner with a painted button,
 * and a list of three numbered steps. Both take their main colour from the same blue pair.
 */
import { background, box, circle, icon, lines, type Pair, picture, text } from './canvas';

const BLUE: Pair = ['#2458b8', '#6fb1ff'];

/** A picture that asks members to turn the advertising ID on. It may be stretched. */
export const advertisingBanner = () =>
  picture(
    600,
    600,
    background(600, 600, BLUE),
    circle(540, 40, 220, '#ffffff', 0.08),
    icon('mega_phone_outline', 300, 150, 170, '#ffffff'),
    lines('Offers need your advertising ID', 300, 300, 46, 20),
    lines('It is turned off on this phone, so we cannot give you points.', 300, 415, 28, 36, {
      weight: 500,
    }),
    box(160, 490, 280, 70, '#ffffff', { radius: 35 }),
    text('Turn it on', 300, 535, 30, { color: BLUE[0] }),
  );

const steps = [
  'Open the settings of your phone',
  'Turn on “Advertising ID”',
  'Come back to this app',
];

export const advertisingSteps = () =>
  picture(
    600,
    600,
    ...steps.flatMap((step, index) => {
      // The rows are centred at 110, 300 and 490, with 40 between the cards. Only the first step
      // is longer than 25 characters, so its text starts higher, at 102 instead of 120.
      const y = 110 + index * 190;
      return [
        box(30, y - 75, 540, 150, '#eef3fb', { radius: 24 }),
        circle(110, y, 42, BLUE[0]),
        text(String(index + 1), 110, y + 15, 42),
        lines(step, 180, step.length > 25 ? y - 8 : y + 10, 29, 25, {
          color: '#2b3440',
          anchor: 'start',
          weight: 600,
        }),
      ];
    }),
  );
