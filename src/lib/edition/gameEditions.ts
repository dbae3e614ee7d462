/** The slugs of the editions about one kind of game. */
export const gameEditions = [
  'tilestack',
  'swap3-perks',
  'seek-find-perks',
  'fizz-pop-perks',
  'dauber-perks',
  'cardtable-perks',
] as const;

/** The editions that the code treats specially. Not all of them are built from this repository. */
export type EditionName =
  | (typeof gameEditions)[number]
  | 'gleam-play'
  | 'gridiron-universal'
  | 'my-lustre-perks'
  | 'track-perks';
