import { Lib } from '../lib/Lib';

/** Describes the prizes of this edition. */
export const prizeKinds = () =>
  Lib.Feature.isAvailable('gear')
    ? 'Official Gear, Gift Cards, Custom Shirts and more.'
    : 'Gift cards for shops, food, games and more.';
