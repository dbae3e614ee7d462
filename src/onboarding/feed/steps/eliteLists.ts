import { Lib } from '../../../lib/Lib';
import type { PrizeRecord } from '../../../rewards/records';
import { type FeedStep, firstWeekRewards, hasGear } from './FeedStep';

export interface EliteList {
  /** The heading above the steps. Without it, the member sees only one step at a time. */
  titles?(): readonly [string, string];
  /** The pictures show gear that costs at least this many points. */
  gearFrom?: number;
  steps(gear?: PrizeRecord): FeedStep[];
}

const cards = 'orbexa_carosel?categories=Games';
const icons = 'orbexa_carosel_simple?categories=Games';

const firstGame =
  'Pick any of the available games, install, and use to earn points for playing each day! These points will go towards your first reward. Sponsors pay us when you try new games and we share that with you in the way of points.';
const threeMoreGames =
  'While you wait for your sticker to arrive, start earning a discounted $5 gift card. All you have to do is install and play 3 more games!';
const soonInApp =
  "We will provide you your gift card in app. Usually takes less than 24 hours to process. We'll notify you when it's available!";
const rebate =
  "We'll give you a 40,000 point rebate towards your first gear redemption. It will be good for 30 days after receiving!  Make sure to take advantage of this special offer.";

/** The lists of steps to the rewards of the first seven days. Each member gets one of them. */
export const eliteLists = {
  1: {
    titles: () => [`Earn up to ${firstWeekRewards()} Rewards`, 'in only 7 days'],
    gearFrom: 200_000,
    steps: (gear) => stickerFirst(pictureOf(gear)),
  },
  2: {
    titles: () => [`Earn up to ${firstWeekRewards()}`, 'Rewards in 7 days'],
    gearFrom: 200_000,
    steps: gearFirst,
  },
  3: {
    gearFrom: 100_000,
    steps: (gear) =>
      oneByOne({
        prizes: 'prize_carousel?min_points=100000',
        games: cards,
        sticker: stickerPicture('sticker-env'),
        gear: goalPictureOr(gear),
      }),
  },
  4: {
    steps: () =>
      oneByOne({
        prizes: `featured_prizes?prize_collection=${collectionOf(Lib.Member.adset())}`,
        games: `${cards}&limit=10`,
        sticker: stickerPicture('sticker'),
        gear: Lib.Prize.image(),
      }),
  },
  5: {
    titles: () => [`Earn up to ${firstWeekRewards()} Rewards`, 'in only 7 days'],
    steps: () => stickerFirst(Lib.Prize.image()),
  },
} as const satisfies Record<number, EliteList>;

/** Returns the collection of prizes that fits the advertising campaign that brought the member. */
export function collectionOf(campaign: unknown) {
  const name = String(campaign ?? '');
  if (name.includes('_M_')) return 'Men';
  return name.includes('_F_') ? 'Gear_Only_Females_ONBELITE' : 'onboarding';
}

function stickerFirst(gear: string): FeedStep[] {
  return [
    {
      title: 'Earn FREE Sticker',
      description: 'by playing 2 new games',
      route: cards,
      is_complete: 'has_used_2_apps',
      image: stickerPicture('sticker'),
    },
    {
      title: 'Redeem FREE Sticker',
      description: 'Where do we send your physical sticker?',
      route: 'sticker_form',
      is_complete: 'has_ordered_sticker',
      image: stickerPicture('sticker'),
    },
    {
      title: 'Earn $5 Gift Card!',
      description: 'by playing 3 more apps',
      route: cards,
      is_complete: 'has_used_5_apps',
      image: Lib.Prize.image(),
    },
    {
      title: 'Redeem $5 Gift Card',
      description: 'Get instantly usable digital gift card!',
      route: nextDay('prize_progress'),
      is_complete: 'has_redeemed',
      image: Lib.Prize.image(),
    },
    {
      title: 'Pick Team Gear',
      description: 'Get up to 50% 0FF',
      route: 'prize_carousel?scope=gear',
      is_complete: 'gear_chosen',
      image: gear,
      message: 'OB:ELITE Gear Rebate',
    },
    {
      title: 'Unlock More Features',
      description: 'Trivia, App Battle, Scores, Schedule, News Feed, & More',
      route: 'play_on',
      is_complete: 'false',
    },
  ];
}

function gearFirst(gear?: PrizeRecord): FeedStep[] {
  const pictures = Lib.Build.get('ONBOARDING_PICTURES');
  return [
    {
      title: 'Choose your reward!',
      description: 'Thousands to choose from.',
      route: 'prize_carousel?min_points=200000',
      is_complete: 'gear_chosen',
      image: goalPictureOr(gear),
      details:
        "Hundreds of authentic team items to choose from.\n\nStart earning points towards FREE authentic team gear. Choose one now, but don't worry you can always change it later!",
    },
    {
      title: 'Install your first game',
      description: '& earn your first points.',
      route: icons,
      is_complete: 'has_used_apps',
      image: pictures?.apps_for_points,
      details: firstGame,
    },
    {
      title: 'Play another game',
      description: '& unlock a FREE sticker.',
      route: icons,
      is_complete: 'has_used_2_apps',
      image: stickerPicture('sticker'),
      details:
        "Install and play one more game to earn a FREE sticker. Yes, a FREE sticker, mailed to your house, compliments of Kavari Rewards. You'll have to come back tomorrow to claim and give us your shipping info. Then we will ship it out the next business day.",
    },
    {
      title: 'Get your sticker!',
      description: 'Tell us where to send it.',
      route: 'sticker_form',
      is_complete: 'has_ordered_sticker',
      image: stickerPicture('sticker-env'),
      details:
        "Once you've installed and played two games, give us your address so we can ship you your team sticker ASAP!",
    },
    {
      title: 'Earn $5 gift card',
      description: 'by playing 3 more games.',
      route: cards,
      is_complete: 'has_used_5_apps',
      image: pictures?.gift_card_brand,
      details: threeMoreGames,
    },
    {
      title: 'Redeem $5 gift card.',
      description: 'Digital & instantly usable.',
      route: nextDay('redeem_now_carousel'),
      is_complete: 'has_redeemed',
      image: pictures?.gift_card_envelope,
      details: soonInApp,
    },
    lastStep({
      description: 'Keep playing games and earning points while your 50% off lasts.',
      image: goalPictureOr(gear),
      details: `We're giving you up to 50% off team gear!\n\nKeep installing and playing games to earn points! ${rebate}`,
    }),
  ];
}

interface StepContent {
  /** The routes of the prizes and of the games. */
  prizes: string;
  games: string;
  /** The addresses of the pictures. */
  sticker: string;
  gear: string;
}

function oneByOne({ prizes, games, sticker, gear }: StepContent): FeedStep[] {
  return [
    {
      title: 'Choose your reward!',
      description: '100% FREE authentic gear',
      route: prizes,
      is_complete: 'gear_chosen',
      details:
        'Thousands to choose from. Choose something to start earning & you can always change it later.',
    },
    {
      title: 'Install your first game',
      description: '& earn your first points.',
      route: games,
      is_complete: 'has_used_apps',
      details: firstGame,
    },
    {
      title: 'Get a FREE Sticker',
      description: 'by playing another game',
      route: games,
      is_complete: 'has_used_2_apps',
      image: sticker,
      details:
        'Yes, a FREE sticker, mailed to your house, on us. We want to earn your trust by sending you a sticker to prove that we will send your reward after all your hard work.',
    },
    { route: 'sticker_form', is_complete: 'has_ordered_sticker' },
    {
      title: 'Earn a $5 Gift Card',
      description: 'by playing 3 more games.',
      route: games,
      is_complete: 'has_used_5_apps',
      details: threeMoreGames,
    },
    {
      title: 'Redeem $5 Gift Card.',
      description: 'Digital & instantly usable.',
      route: nextDay('redeem_now_carousel'),
      is_complete: 'has_redeemed',
      details: soonInApp,
    },
    lastStep({
      description: 'Up to 50% OFF',
      image: gear,
      details: `Now you know we will send you stuff & you have the hang of playing games for points. Keep it up for an hour a day and you'll have your gear in no time!\n\n${rebate}`,
    }),
  ];
}

/** The last step is about gear only for members who can choose some. */
const lastStep = (gear: Pick<FeedStep, 'description' | 'image' | 'details'>): FeedStep => ({
  route: 'play_on',
  is_complete: 'false',
  ...(hasGear()
    ? { title: 'Earn that gear!', ...gear }
    : {
        title: 'Earn your next reward!',
        description: 'Keep playing games and earning points.',
        image: Lib.Prize.image(),
      }),
});

/** The route with which members can order the gift card from the third day on. */
const nextDay = (route: string) =>
  `come_back?min_age=2&route=${route}&message=ONBELITE:GIFTCARD_REDEMPTION&title=Come back tomorrow to redeem your FREE $5 gift card`;

const stickerPicture = (name: 'sticker' | 'sticker-env') => Lib.Program.s3_image(name, 'png');
const pictureOf = (gear?: PrizeRecord) => Lib.Prize.image(gear ?? null);
/** Returns the picture of the reward that the member saves for or, without one, that of the given gear. */
const goalPictureOr = (gear?: PrizeRecord) => Lib.Prize.image() || pictureOf(gear);
