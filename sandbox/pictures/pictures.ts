/*
 * Turns addresses into SVG pictures and answers requests for pictures and clips. For a picture,
 * register() calls draw(), which walks the table of drawings from top to bottom and passes the
 * captured parts of the address to the first match. An address without a match becomes an abstract
 * pattern. The order of the table is therefore part of its logic: narrow expressions must stand
 * before wide ones that also match. Clips take another path: clip() sends the same file for each
 * name, whole or in part.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { type IconName, SVGList } from '../../src/ui/icons/SVGList';
import type { Routes } from '../routes';
import { advertisingBanner, advertisingSteps } from './advertisingId';
import { appCard, appIcon, letterIcon, screenshot, webBanner } from './apps';
import { type Pair, pairFor } from './canvas';
import {
  invitation,
  rewardBackground,
  slide,
  splashBackground,
  sticker,
  storeIcon,
} from './editions';
import {
  corner,
  dashedArrow,
  extinguisher,
  loader,
  pattern,
  quizBackground,
  rating,
  scene,
  seal,
  sliderTrack,
  symbol,
  unplugged,
} from './misc';
import { brandCard, cardFan, contest, gear, giftCard, jersey, shirt } from './rewards';
import {
  avatar,
  ballOf,
  newsPhoto,
  playerAction,
  playerHead,
  raceTrack,
  teamBadge,
} from './sports';

/**
 * Captured groups arrive as text, so entries convert numbers themselves. An optional group that
 * took no part in the match is undefined at run time despite this type, which is why some entries
 * have a default.
 */
type Draw = (...names: string[]) => string;

const GOLD = '#e1a33b';
const INK = '#46505e';
const BLUE: Pair = ['#2f6fed', '#8fd3ff'];
const TEAL: Pair = ['#12747f', '#8fe3c8'];

/**
 * Colour words in the names of icons. A missing or unknown word falls back to gold where this is
 * read.
 */
const colors: Record<string, string> = { yellow: '#f5c542', gold: GOLD, teal: '#2bb3a3' };

/** The functions that draw pictures, by address. The first match is used, and gets the matched groups. */
const drawings: [RegExp, Draw][] = [
  [/app\/(\d+)\/icon/, (id) => appIcon(Number(id))],
  [/app\/(\d+)\/screenshot_(\d)/, (id, number) => screenshot(Number(id), Number(number))],
  [/app\/(\d+)\/fill/, (id) => appCard(Number(id))],
  [/offer\/(\d+)\/banner/, (id) => webBanner(Number(id))],

  [/phone\/icons\/([\w.]+)\.png/, letterIcon],

  [/images\/brands\/(b\d+)-/, brandCard],
  [/images\/gear\/(\d+)/, (id) => gear(Number(id))],
  [/contests\/([\w-]+)\//, contest],

  [/teams\/([\w-]+)/, teamBadge],
  [/players\/([\w-]+)\/head/, playerHead],
  [/players\/([\w-]+)\/action/, playerAction],
  [/avatars\/([\w-]+)/, avatar],
  [/news\/(\d+)-(\w+)/, (id, symbol) => scene(iconCalled(symbol), pairFor(id), 1000, 600)],
  [/news\/([\w-]+)/, newsPhoto],
  [/messages\/game-action/, () => newsPhoto('game')],
  [/messages\/game-day/, () => scene('football', BLUE, 900, 1600)],
  [/messages\/free-gear/, () => jersey(BLUE)],
  [/messages\/high-five/, () => scene('fistbump', BLUE)],
  [/messages\/|promos\/invite/, (name) => scene('gift', pairFor(name ?? 'message'))],
  [/promos\/games/, () => scene('nav_dice', TEAL)],

  [/favicon/, () => storeIcon('gleam-play')],
  [/program\/icons\/([\w-]+)-store-icon/, storeIcon],
  [/program\/invite\/([\w-]+)/, invitation],
  [/background\/default/, () => splashBackground('gridiron-universal')],
  [/program\/background\/([\w-]+)/, splashBackground],
  [/reward-picker-backgrounds\/([\w-]+)/, rewardBackground],
  [/img\/loading\/([\w-]+)/, splashBackground],
  [/program\/sticker\/([\w-]+)/, (slug) => sticker(slug)],
  [/program\/sticker-env\/([\w-]+)/, (slug) => sticker(slug, true)],
  [/program\/sticker-league\/(\w+)/, (league) => sticker(`${league}-${ballOf(league)}`)],
  [/inmarket\/([\w-]+)_location_slide_(\d)/, (slug, number) => locationSlide(slug, Number(number))],
  [/support\/\w+_support_slide_(\d)/, (number) => supportSlide(Number(number))],
  [/advertising_id\/TurnOnAdId/, () => advertisingBanner()],
  [/advertising_id\/AdId-iOS/, () => trackingSlide()],
  [/advertising_id\//, () => advertisingSteps()],
  [/program\/([\w-]+)\/([\w-]+)/, (name, slug) => scene('gift', pairFor(`${name} ${slug}`))],

  [/trivia\/bg-([\w-]+)/, quizBackground],
  [/trivia/, () => symbol('help', GOLD)],
  [/surveys\/demographic/, () => scene('avatar', BLUE, 600, 400)],
  [/surveys\/covid/, () => scene('emoji_smiley', TEAL, 600, 400)],
  [/surveys\/politics/, () => scene('mega_phone_outline', ['#a3324a', '#ffb4a2'], 600, 400)],
  [/ratings\/rating-(\d)/, (number) => rating(Number(number))],
  [/race-tracks\/([\w-]+)/, raceTrack],
  [/thumbnail_/, () => avatar('presenter 1')],

  [/icons\/icon-nearby/, () => symbol('map_pin', INK)],
  [/icons\/icon-(\w+)/, (league) => symbol(ballOf(league), INK)],
  [/icons\/star_(\w+)/, (color) => symbol('star', colors[color] ?? GOLD)],
  [
    /icons\/(?:(teal|yellow|gold)_)?(\w+)/,
    (color, name) => symbol(iconCalled(name), colors[color] ?? GOLD),
  ],
  [/navigation\/icon-home/, () => symbol('nav_home', '#ffffff')],
  [/navigation\/icon-apps/, () => symbol('nav_dice', '#ffffff')],
  [/navigation\/icon-hourly-prize/, () => symbol('gift', '#ffffff')],
  [/navigation\/icon-menu/, () => symbol('hamburger_menu', '#ffffff')],
  [/illustration-high-five/, () => scene('fistbump', BLUE, 800, 600)],
  [/graphic-trivia/, () => scene('help', ['#4a2b8f', '#b79cff'], 800, 600)],
  [/graphic-apps/, () => scene('nav_dice', TEAL, 800, 600)],
  [/graphic-5k/, () => scene('triple_star', ['#b3541e', '#ffcf8b'], 800, 600)],
  [/ad_choices/, () => symbol('play', '#2aa7c9')],

  [/generic-shirt/, () => shirt(BLUE)],
  [/play-games-earn-gear|extended-play-gear/, () => jersey(TEAL)],
  [/extended-play-giftcard|5-gift-cards/, () => cardFan(5)],
  [/gift-card/, () => giftCard('$5', BLUE)],
  [
    /badges\/redeem/,
    () => seal('Redeem now', [GOLD, '#f5d58a'], { y: 110, size: 44, color: '#40310b' }),
  ],
  // The app shows the days below these words, and explains the green bubbles.
  [/badges\//, () => seal('Earn in', ['#1b7f45', '#8fe0b0'], { y: 84 })],
  [/loader|gifs\//, loader],
  [/dashed-arrow/, dashedArrow],
  [/Corner/, corner],
  [/slider/, sliderTrack],
  [/plugs/, unplugged],
  [/extinguisher/, extinguisher],
];

/** Serves all pictures as SVG, whatever file type their name has. */
export function register(routes: Routes): void {
  // The expression also accepts slashes, so one parameter holds a path of any depth. The
  // expressions in the table have no start anchor and match with or without a leading slash.
  routes.get('/:path{.+\\.(?:png|jpe?g|gif|ico)}', ({ path }) => {
    const drawn = draw(path.path ?? '');
    // The header tells the browser to read SVG even when the address ends in ".png". An hour in
    // the cache fits, because the same address is drawn the same way.
    return new Response(drawn, {
      headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'public, max-age=3600' },
    });
  });

  routes.get('/:path{.+\\.mp4}', (call) => clip(call.header('range')));
}

/** Sends a clip, or the requested part of it. Without parts, players could not rewind it. */
export async function clip(range?: string): Promise<Response> {
  // The whole file is read for each call, even when only a part is sent. A failed read rejects the
  // promise.
  const content = await readFile(join(__dirname, 'message.mp4'));
  const headers = { 'Content-Type': 'video/mp4', 'Accept-Ranges': 'bytes' };
  // Only a single range with a start is understood. No header, "bytes=-500" or a list of ranges
  // leaves "from" undefined, and the whole clip is sent with status 200.
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(range ?? '') ?? [];
  // This tests a text, so "0" counts as a start and "bytes=0-" still gets a partial answer.
  if (!from) return new Response(content, { headers });
  const start = Number(from);
  // The end is inclusive and limited to the last byte. For a clip of 1000 bytes, "bytes=200-"
  // becomes 200 to 999, and "bytes=0-4999" ends at 999. Since subarray() excludes its end, one is
  // added there.
  const end = Math.min(Number(to || content.length - 1), content.length - 1);
  return new Response(content.subarray(start, end + 1), {
    status: 206,
    headers: { ...headers, 'Content-Range': `bytes ${start}-${end}/${content.length}` },
  });
}

export function draw(address: string): string {
  for (const [names, drawing] of drawings) {
    // The expressions must stay without the "g" flag: exec() would then remember its position, and
    // a second call with the same address could miss.
    const found = names.exec(address);
    // The first item is the whole match and is dropped. "app/1/screenshot_2.jpg" leaves "1" and
    // "2", so screenshot(1, 2) is drawn.
    if (found) return drawing(...found.slice(1));
  }
  // The full address serves as the name, so two unknown addresses usually look different.
  return pattern(address);
}

/**
 * An unknown name becomes a star: "gold_no_such_icon" is split into "gold" and "no_such_icon" and
 * gives a golden star. The check comes before the cast, so the lookup in icon() finds an entry.
 */
const iconCalled = (name = ''): IconName => (name in SVGList ? (name as IconName) : 'star');

function locationSlide(slug: string, number: number): string {
  // The chosen numbers below are positions in this list. Slide 1 marks 2, "While Using the App",
  // and other slides mark 3, "Always". Change them together.
  const rows = ['Never', 'Ask Next Time', 'While Using the App', 'Always'];
  return slide(
    slug,
    number === 1 ? 'Allow your location' : 'Choose “Always”',
    rows,
    number === 1 ? 2 : 3,
  );
}

/**
 * The remainder keeps the mark within the four rows: slide 3 marks "Support", and slide 4 starts
 * again at "My Profile".
 */
const supportSlide = (number: number) =>
  slide(
    'support',
    'Chat with us',
    ['My Profile', 'Messages', 'Help Center', 'Support'],
    number % 4,
  );

/**
 * This constant is set after the table is built, so the table has to call it inside a function.
 * Naming it there directly would fail while the module loads.
 */
const trackingSlide = () =>
  slide('tracking', 'Allow apps to track', ['Location', 'Contacts', 'Tracking', 'Photos'], 2);
