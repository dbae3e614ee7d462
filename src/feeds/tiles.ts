import type { Tiles } from '../lib/tiles';

export const tiles = {
  welcome: { load: () => require('./legacy/HomeFeedWelcomeTile').HomeFeedWelcomeTile },
  comeback_points: {
    load: () => require('./legacy/HomeFeedComebackPoints').HomeFeedComebackPoints,
  },
  use_daily: { load: () => require('./legacy/HomeFeedUseEveryDay').HomeFeedUseEveryDay },
  first_game: { load: () => require('./legacy/HomeFeedFirstGame').HomeFeedFirstGame },
  gift_card: { load: () => require('./legacy/GiftCardFeedTile').GiftCardFeedTile },
  trivia: { load: () => require('./legacy/HomeFeedTrivia').HomeFeedTrivia },
  schedules: { load: () => require('./legacy/HomeFeedSchedules').HomeFeedSchedules },
  featured_prize: { load: () => require('./legacy/HomeFeedFeaturedPrize').HomeFeedFeaturedPrize },
  my_apps: { load: () => require('./legacy/HomeFeedMyApps').HomeFeedMyApps },
  my_reward: { load: () => require('./legacy/HomeFeedMyReward').HomeFeedMyReward },
  status: { load: () => require('./legacy/HomeFeedStatus').HomeFeedStatus },
  fivek_a_day: { load: () => require('./legacy/HomeFeed5kDay').HomeFeed5kDay },
  new_apps: { load: () => require('./legacy/HomeFeedNewApps').HomeFeedNewApps },
  invite_friends: { load: () => require('./legacy/HomeFeedInviteFriends').HomeFeedInviteFriends },
  surveys: { load: () => require('./legacy/HomeFeedSurveys').HomeFeedSurveys },
  fist_bumps: { load: () => require('./legacy/HomeFeedFistBumps').HomeFeedFistBumps },
  hourly_prize: { load: () => require('./legacy/HomeFeedHourlyPrize').HomeFeedHourlyPrize },
  app_battle: { load: () => require('./legacy/HomeFeedAppBattle').HomeFeedAppBattle },
} as const satisfies Tiles;
