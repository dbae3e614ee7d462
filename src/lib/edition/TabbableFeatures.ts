/** The features that can become a tab, by slug, with the name to show when members choose them. */
export const TabbableFeatures: ReadonlyMap<string | undefined, string> = new Map([
  ['app_battle', 'App Battle'],
  ['extended_play', 'Extended Play'],
  ['featured_prize', 'Featured Prize'],
  ['prizes', 'Rewards'],
  ['gift_card', 'Gift Card'],
  ['hourly_prize', 'Hourly Prize'],
  ['my_apps', 'My Apps'],
  ['my_favorites', 'My Favorites'],
  ['news', 'News'],
  ['schedules', 'Roster / Schedule'],
  ['trivia', 'Trivia'],
]);
