import type { Routes } from '../../lib/routes';

export const routes = {
  feature_favorites: { load: () => require('./FavoritesView').FavoritesView },
  tabs: { load: () => require('./TabsView').TabsView, transition: 'none' },
  tab_navigator: { load: () => require('./TabNavigator').TabNavigator },
  more: { load: () => require('./MoreNavigation').MoreNavigation, transition: 'vertical' },
  home_room: { load: () => require('./HomeRoom').HomeRoom },
  game_room: { load: () => require('./GameRoom').GameRoom },
  rewards_room: { load: () => require('./RewardsRoom').RewardsRoom },
  team_room: { load: () => require('./TeamRoom').TeamRoom },
  trophy_room: { load: () => require('./TrophyRoom').TrophyRoom },
  profile_room: { load: () => require('./ProfileRoom').ProfileRoom },
} as const satisfies Routes;
