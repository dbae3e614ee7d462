/*
 * Draws the pictures of the offered apps from their IDs: icons, screenshots, cards and web
 * banners. An ID leads to an offer, the offer to a name, and the name to a sign, with a fallback
 * at each step, so unknown apps get a picture too. The pictures of one app ask pairFor for colours
 * with the same ID. Screenshots show a board for games and a list for other apps.
 */
import type { IconName } from '../../src/ui/icons/SVGList';
import { appOffers, battleOffers, isInCategories } from '../catalog/offers';
import {
  background,
  box,
  circle,
  dark,
  hashOf,
  icon,
  light,
  type Pair,
  pairFor,
  pick,
  picture,
  text,
} from './canvas';

const signs: Record<string, IconName> = {
  'Starfall Slots': 'star',
  'Word Harbor': 'chat',
  'Blossom Blocks': 'diamond',
  'Tide of Kingdoms': 'swords',
  'Market Basket Club': 'gift',
  'Frontier Forts': 'pin',
  'Lantern Quest': 'flame',
  'Bubble Bakery': 'emoji_smiley',
  'Penny Pilot': 'nav_rewards',
  'Nook & Hearth': 'nav_home',
  'Thrift Parade': 'mega_phone_outline',
  'Hoop Heroes': 'basketball',
  'Gem Canyon': 'diamond',
  'Turbo Tracks': 'odometer',
  'Solitaire Sprint': 'd20',
};

/** The IDs of the apps in battles, in the older home feed. */
const oldBattleApps = [681871, 348945, 780208, 419645];

/**
 * An ID from the older feed stands for the battle offer at the same position: 348945 is at index 1
 * and gives the second offer. For an unknown ID, indexOf gives -1, which finds no element, so the
 * result is undefined.
 */
const offerOf = (id: number) =>
  [...appOffers, ...battleOffers].find(({ app }) => app.id === id) ??
  battleOffers[oldBattleApps.indexOf(id)];

const nameOf = (id: number) => offerOf(id)?.display_title ?? `App ${id}`;

const signOf = (name: string): IconName => signs[name] ?? 'star';

export function appIcon(id: number): string {
  const name = nameOf(id);
  const pair = pairFor(id);
  // The sign is drawn twice. The dark copy lies 6 to the right and 12 below the white one, like a
  // shadow.
  return picture(
    512,
    512,
    background(512, 512, pair),
    circle(420, 70, 190, '#ffffff', 0.14),
    circle(60, 470, 150, '#ffffff', 0.08),
    icon(signOf(name), 262, 268, 270, dark(pair[0]), dark(pair[0])),
    icon(signOf(name), 256, 256, 270, '#ffffff', pair[1]),
  );
}

/** The icon of an app without a picture of its own: its first letter. */
export function letterIcon(packageName: string): string {
  // Uses the part after the last dot: com.example.words gives W. If that part is empty, the
  // picture shows a question mark.
  const letter = packageName.split('.').at(-1)?.[0] ?? '?';
  return picture(
    512,
    512,
    background(512, 512, pairFor(packageName)),
    text(letter.toUpperCase(), 256, 360, 300),
  );
}

export function screenshot(id: number, number: number): string {
  const offer = offerOf(id);
  const pair = pairFor(id);
  // An app without a known offer is drawn as a game.
  const isGame = !offer || isInCategories(offer, ['Games']);
  return picture(
    720,
    1280,
    background(720, 1280, pair),
    circle(640, 160, 260, '#ffffff', 0.1),
    text(nameOf(id), 360, 170, 56),
    isGame ? board(nameOf(id), number, pair) : choices(nameOf(id), number, pair),
  );
}

/** A screenshot of a game: a board with pieces, and the score. */
function board(name: string, number: number, pair: Pair): string {
  // Thirty pieces fill five columns and six rows. Index 7 is in column 2 of row 1, so its centre
  // is at 360, 525. The last row ends at 991, inside the board, which ends at 1010.
  const pieces = Array.from({ length: 30 }, (_, index) => {
    const x = 150 + (index % 5) * 105;
    const y = 420 + Math.floor(index / 5) * 105;
    // Hashing the name, number and position instead of using chance keeps the board the same each
    // time it is drawn. Only pieces of kind 0 carry the sign of the app.
    const kind = hashOf(`${name} ${number} ${index}`) % 4;
    const color = [light(pair[0], 0.85), pair[1], light(pair[1], 0.5), light(pair[0], 0.4)][kind];
    return (
      box(x - 46, y - 46, 92, 92, color ?? pair[1], { radius: 22 }) +
      (kind === 0 ? icon(signOf(name), x, y, 52, pair[0], pair[0]) : '')
    );
  });
  return [
    box(230, 220, 260, 70, dark(pair[0]), { radius: 35, opacity: 0.5 }),
    text(`Level ${number * 7}`, 360, 268, 38),
    box(80, 350, 560, 660, dark(pair[0], 0.6), { radius: 40, opacity: 0.55 }),
    ...pieces,
    box(160, 1090, 400, 100, '#ffffff', { radius: 50 }),
    text('Play', 360, 1156, 46, { color: pair[0] }),
  ].join('');
}

/** A screenshot of an app that is no game: a list of its contents. */
function choices(name: string, number: number, pair: Pair): string {
  const rows = Array.from({ length: 5 }, (_, index) => {
    const y = 270 + index * 190;
    // The hash varies the bars from row to row. The longer one is at most 279 wide and so ends at
    // 503, before the button at 536.
    const length = 150 + (hashOf(`${name} ${number} ${index}`) % 130);
    return [
      box(60, y, 600, 160, '#ffffff', { radius: 32 }),
      box(84, y + 24, 112, 112, light(pair[0], 0.8), { radius: 26 }),
      icon(signOf(name), 140, y + 80, 64, pair[0], pair[1]),
      box(224, y + 46, length, 24, dark(pair[0], 0.3), { radius: 12 }),
      box(224, y + 90, length - 50, 20, light(pair[0], 0.7), { radius: 10 }),
      box(536, y + 52, 96, 56, pair[0], { radius: 28 }),
    ].join('');
  });
  return rows.join('');
}

/** The tall card of an offered app. The app shows its name above the picture. */
export function appCard(id: number): string {
  const pair = pairFor(id);
  return picture(
    600,
    960,
    background(600, 960, pair),
    circle(520, 120, 260, '#ffffff', 0.12),
    box(130, 230, 340, 340, '#ffffff', { radius: 80, opacity: 0.95 }),
    icon(signOf(nameOf(id)), 300, 400, 200, pair[0], pair[1]),
  );
}

export function webBanner(id: number): string {
  const pair = pairFor(id);
  return picture(
    750,
    300,
    background(750, 300, pair, 24),
    circle(650, 40, 170, '#ffffff', 0.12),
    icon(pick<IconName>(['mail', 'chat', 'play'], id), 375, 150, 130, '#ffffff', pair[0]),
  );
}
