import type { ComponentType } from 'react';
import { Lib } from '../../../lib/Lib';
import { hasGear, mayHaveSticker } from './FeedStep';
import { Onboarding2Goal, Onboarding2Redeem } from './Onboarding2Cards';
import { Onboarding2Offers } from './Onboarding2Offers';
import { Onboarding2Prizes } from './Onboarding2Prizes';
import { Onboarding2StickerForm } from './Onboarding2StickerForm';

export interface Onboarding2Step {
  icon: 'md-cart' | 'md-play' | 'md-star';
  title: string;
  body?: string;
  image?: string;
  /** The name of the step in the list of all steps. */
  label: string;
  /** Renders what the member needs for the step. */
  Screen: ComponentType;
  isComplete(): boolean;
}

const gear: Onboarding2Step = {
  icon: 'md-cart',
  title: 'What gear do you want?',
  body: "We have hundreds, but let's start with one of these",
  label: 'Choose gear',
  Screen: Onboarding2Prizes,
  isComplete: () => Lib.CheckPoints.gear_chosen(),
};

/** Takes the place of the gear for members who can't have any. */
const goal: Onboarding2Step = {
  icon: 'md-cart',
  title: 'What reward do you want?',
  body: "We have many gift cards, but let's start with one of these",
  label: 'Choose a reward',
  Screen: Onboarding2Goal,
  isComplete: () => Lib.CheckPoints.gift_card_chosen(),
};

const game = (count: number, title: string): Onboarding2Step => ({
  icon: 'md-play',
  title,
  label: `Play Game ${count}`,
  Screen: Onboarding2Offers,
  isComplete: () => Lib.CheckPoints.has_used_apps(count),
});

const sticker = (): Onboarding2Step => ({
  icon: 'md-star',
  title: 'Woohoo!\nYou earned a sticker!',
  body: 'Where can we send it?\nSeriously, we’ll put it in the mail ASAP.',
  image: Lib.Program.s3_image('sticker-env', 'png'),
  label: 'Get a free sticker!',
  Screen: Onboarding2StickerForm,
  isComplete: () => Lib.CheckPoints.has_ordered_sticker(),
});

const giftCard: Onboarding2Step = {
  icon: 'md-star',
  title: 'Boo ya! 5 games for $5,\ndone and done.',
  label: 'Get a free $5 gift card!',
  Screen: Onboarding2Redeem,
  isComplete: () => Lib.CheckPoints.has_redeemed(),
};

/** Returns the steps for this member. */
export const onboarding2Steps = (): Onboarding2Step[] => [
  hasGear() ? gear : goal,
  game(1, 'Which game do you want to play first?'),
  game(2, '1 more game for a free sticker!'),
  ...(mayHaveSticker() ? [sticker()] : []),
  game(3, 'Stick with it!\n3 more games for $5'),
  game(4, 'Just 2 more until your free gift card!'),
  game(5, 'So close!\nOne more game!'),
  giftCard,
];
