import { Lib } from '../lib/Lib';

/** What this edition has for points. */
export const prizeKinds = () =>
  Lib.Feature.isAvailable('gear')
    ? 'Official Gear, Gift Cards, Custom Shirts and more.'
    : 'Gift cards for shops, food, games and more.';
