import { offersGear } from './offersGear';

/** Describes the prizes of this edition. */
export const prizeKinds = () =>
  offersGear()
    ? 'Official Gear, Gift Cards, Custom Shirts and more.'
    : 'Gift cards for shops, food, games and more.';
