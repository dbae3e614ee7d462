/** The events that tiles, challenges and drawings count. They are also fired on the event bus. */
const counted = [
  'orbexa_install',
  'fist_bump',
  'article_read',
  'feed_trivia_round_end',
  'trivia_round_end',
  'first_orbexa_install',
  'survey_complete',
  'survey_complete_lucid',
] as const;

type CountedEvent = (typeof counted)[number];

declare module '../Trigger' {
  interface Events extends Record<CountedEvent, undefined> {}
}

export const isCounted = (name: string): name is CountedEvent =>
  counted.some((known) => known === name);
