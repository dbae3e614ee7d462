/** The levels in their order. Seven right answers unlock the next one. */
export const levelNames = ['Rookie', 'Veteran', 'Hall of Fame'] as const;

export type Level = (typeof levelNames)[number];

/** The points for a game, by the number of stars. */
export const levels: Record<Level, readonly number[]> = {
  Rookie: [0, 3, 10, 20, 30],
  Veteran: [0, 4, 20, 30, 50],
  'Hall of Fame': [0, 5, 30, 40, 100],
};

/** The number of stars, by the number of right answers. */
export const star_matrix = [0, 1, 1, 1, 1, 2, 2, 2, 3, 3, 4] as const;

/** The comments by the number of stars. From seven right answers on, the next level is announced instead. */
export const comment_matrix: readonly (readonly string[])[] = [
  [
    'Yikes!',
    'Oh no... Try again!',
    'We know you can do better!',
    'Practice makes perfect!',
    'Keep studying!',
  ],
  ['Pretty good!', 'You know some stuff!', 'Nicely done', 'Feel cool yet?'],
  ['You know your stuff!', "You're not messin' around!", 'Impressive!', 'On fire!'],
  [
    "You're a pro!",
    'Nailed it!',
    'Flawless victory!',
    'Maybe we need to step up our game',
    'Too easy',
    "Killin' it",
  ],
];

export const countRight = (progress: readonly boolean[]) => progress.filter(Boolean).length;
