import { Lib } from '../lib/Lib';
import type { IconName } from '../ui/icons/SVGList';

const backgrounds: Record<string, string> = {
  'gleam-play': 'gleam-play-splash2.png',
  'my-lustre-perks': 'my-lustre-perks-splash2.png',
  'track-perks': 'track-perks-splash.png',
  MLB: 'baseball-splash.png',
  NBA: 'basketball-splash.png',
  NHL: 'hockey-splash.png',
  MLS: 'soccer-splash.png',
};

const sportsIcons: Record<string, IconName> = {
  NFL: 'football',
  MLB: 'baseball',
  NBA: 'basketball',
  NHL: 'hockey_sticks',
  MLS: 'soccerball',
};

const activityStars: Record<string, IconName> = {
  initial_purchase: 'flame_outline',
  app_usage: 'star_outline',
  goal: 'star_outline',
  purchase: 'star_outline',
  ad_supported: 'star_outline',
  install: 'star_outline',
};

const surveyPictures = new Map<string | undefined, string>([
  ['health', 'covid'],
  ['politics', 'politics'],
]);

/** Addresses of the pictures and videos that are not part of the app but loaded from a server. */
export const Assets = {
  img: (path: string) => shared(`img/${path}`),
  gif: (name: string) => shared(`gifs/${name}.gif`),
  icon: (name: string) => shared(`img/icons/${name}.png`),
  badge: (name: string) => shared(`badges/${name}`),
  brand: (name: string) => addressOf(`images/brands/${name}-200w-326ppi.png`),
  rewardBackground: () => shared(`reward-picker-backgrounds/${slugOfEdition()}.jpg`),

  program: (path: string) => contentAddress(`program/${path}`),
  storeIcon: (slug: string) => Assets.program(`icons/${slug}-store-icon.png`),

  background() {
    const file = backgrounds[slugOfEdition()] ?? backgrounds[Lib.Program.league()] ?? 'default.png';
    return Assets.program(`background/${file}`);
  },

  /** The banner that asks members to turn on the advertising ID. */
  adIdBanner: () =>
    shared(`advertising_id/TurnOnAdId${Lib.Build.isIOS() ? 'IOS' : 'Android'}.png?refresh`),

  /** The instructions for turning on the advertising ID, for this version of the phone's system. */
  adIdInstructions() {
    const { Build, Device } = Lib;
    if (Build.isIOS()) {
      const edition = Device.platformVersionIsAtLeast(14) ? `-14-${slugOfEdition()}` : '';
      return shared(`advertising_id/AdId-iOS${edition}.png`);
    }
    const version = Device.platformVersionIsAtLeast(7) ? 'Nouget' : 'Lolipop';
    return shared(`advertising_id/AdId-${version}.png?square3`);
  },

  surveyPicture: (category?: string) =>
    contentAddress(`surveys/${surveyPictures.get(category) ?? 'demographic'}.jpg`),

  // The files are numbered from 1, while `index` counts from 0.
  inmarketInstructions: (index: number) =>
    Assets.program(`inmarket/${slugOfEdition()}_location_slide_${index + 1}.png`),
  zendeskInstructions: (index: number) =>
    Assets.program(`support/${Lib.Build.platform()}_support_slide_${index + 1}.png`),

  dozovErirVideo: (set: number, number: number) =>
    shared(`paper_clip/set_${set}/sequence_${number}.mp4`),
  dozovErirThumbnail: (set: number, number: number) =>
    shared(`paper_clip/set_${set}/thumbnail_${number}.png?width=800`),

  activityStarIcon: (activityType?: string): IconName =>
    activityStars[activityType ?? ''] ?? 'star',
  sportsIcon: (): IconName => sportsIcons[Lib.Program.league()] ?? 'football',
};

const addressOf = (path: string) => `${Lib.Build.get('CONTENT_HOST') ?? ''}/${path}`;
const contentAddress = (path: string) => addressOf(`downloads/mobile-app/${path}`);
const shared = (path: string) => contentAddress(`assets/${path}`);
const slugOfEdition = () => Lib.Program.current.slug ?? '';
