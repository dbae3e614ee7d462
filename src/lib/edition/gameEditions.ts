/** The editions around a kind of game, by slug. */
export const gameEditions = [
  'tilestack',
  'swap3-perks',
  'seek-find-perks',
  'fizz-pop-perks',
  'dauber-perks',
  'cardtable-perks',
] as const;

/** The editions that have something of their own in the app. Not all of them are built from here. */
export type EditionName =
  | (typeof gameEditions)[number]
  | 'gleam-play'
  | 'gridiron-universal'
  | 'my-lustre-perks'
  | 'track-perks';
