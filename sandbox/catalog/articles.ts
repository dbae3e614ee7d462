/** Title, site, author, and the paragraphs under them. A short text only leads to its site. */
type Article = [title: string, domain: string, author: string, paragraphs: string[]];

/**
 * The first three articles have six paragraphs each and can be read in full. The other nine have a
 * single sentence, so they are the short kind that leads to its site. Keep some of both, or one of
 * the two cases has no sample. The first three fields are all strings, so the compiler doesn't
 * notice if a site and an author change places. Sites and authors occur several times, and there
 * is no id, so only the title tells entries apart. The sites end in ".example", a domain reserved
 * for samples, so none of them is a real address.
 */
export const articles: Article[] = [
  [
    'Late winner sends the crowd home singing',
    'gamedaily.example',
    'Maya Lindqvist',
    [
      'With eleven seconds on the clock and half the stands already on their feet, the ball came loose at the far end and nobody in the building sat down again.',
      'It had been a game of small margins. Both sides missed chances that they take on any other night, and both coaches sent on their youngest players when it mattered most.',
      '"We told them to play as if they were in the yard behind the house," said the coach afterwards. "That is where they learned it, and that is how they won it."',
      'The winner came from a pass that looked too long and a run that looked too late. It was neither. The replay shows the defender turning his head for less than a second, which was enough.',
      'The team travels on Thursday and plays again on Saturday. Tickets for the next home game are on sale now.',
      'Gates open two hours before the start.',
    ],
  ],
  [
    'Five stretches that take less than a coffee break',
    'wellplayed.example',
    'Tomas Reyes',
    [
      'You do not need a mat, a gym or ten free minutes. You need a door frame, a chair and the patience to hold still while the kettle boils.',
      'Start with the shoulders. Put a forearm on each side of the door frame and lean through it until the chest opens. Hold it for three slow breaths, step back, and do it again.',
      'Then sit on the front edge of the chair, cross one ankle over the other knee and fold forward from the hips. Most people find one side much easier than the other. That is normal, and it is the reason to do both.',
      'Calves, neck and wrists follow in the same way: gently, without bouncing, and never into pain.',
      'Do all five once a day for a week and see how the stairs feel on Sunday.',
      'Your future self says thank you.',
    ],
  ],
  [
    'The rookie who keeps a notebook under the bench',
    'gamedaily.example',
    'Dana Whitfield',
    [
      'It is green, it has a rubber band around it, and nobody on the team is allowed to read it. After each shift he writes down one thing that went wrong and one thing that went right.',
      'The habit comes from his grandmother, who kept the score at the local rink for thirty years and never used an eraser.',
      'So far this season the notebook has forty pages. The first ones are about nerves. The later ones are about angles, timing and a goalkeeper who always moves to his left.',
      'That last note was worth two goals in November.',
      'Asked what he wrote after the last game, he smiled and put the band back around it.',
      'Page forty-one, he said, is still empty.',
    ],
  ],
  [
    'Schedule for the coming weeks is out',
    'gamedaily.example',
    'The desk',
    ['Five home games, two of them on a Saturday.'],
  ],
  [
    'How to pick a fantasy team in ten minutes',
    'sidelinenotes.example',
    'Kofi Mensah',
    ['Start with the players who play every week.'],
  ],
  [
    'The best seats in the stadium cost the least',
    'sidelinenotes.example',
    'Ines Duarte',
    ['High up, behind the corner, you see the whole play.'],
  ],
  [
    'Seven snacks for the long break',
    'wellplayed.example',
    'Priya Nair',
    ['None of them needs an oven.'],
  ],
  [
    'What the new rule means for overtime',
    'gamedaily.example',
    'Dana Whitfield',
    ['Fewer players, more room, quicker games.'],
  ],
  [
    'A short history of the foam finger',
    'sidelinenotes.example',
    'Kofi Mensah',
    ['It began in a school workshop, with a jigsaw.'],
  ],
  [
    'Why goalkeepers talk to their posts',
    'gamedaily.example',
    'Maya Lindqvist',
    ['They say it helps, and the posts do not mind.'],
  ],
  [
    'Three apps that make waiting fun',
    'pocketplay.example',
    'Lee Park',
    ['Small games for small breaks.'],
  ],
  [
    'The park run that nobody wins',
    'wellplayed.example',
    'Tomas Reyes',
    ['There is no clock, and that is the point.'],
  ],
];
