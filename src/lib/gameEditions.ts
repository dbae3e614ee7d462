/** The editions around a kind of game, by slug. */
export const gameEditions: readonly string[] = [
  'tilestack',
  'swap3-perks',
  'seek-find-perks',
  'fizz-pop-perks',
  'dauber-perks',
  'cardtable-perks',
];
