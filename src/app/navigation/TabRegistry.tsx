import type { ReactElement } from 'react';
import { View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Icon, type IconSpec } from '../../ui/Icon';
import type { RouteName } from './RouteRegistry';

interface FeatureTab {
  screen: RouteName;
  navigationOptions: {
    tabBarLabel: string;
    tabBarIcon: (state: { focused: boolean }) => ReactElement;
  };
}

const tabs = new Map<string, FeatureTab>([
  ['my_apps', tab('my_apps', 'My Apps', 'pika|heartmob')],
  ['trivia', tab('trivia/home', 'Trivia', 'pika|help')],
  ['hourly_prize', tab('hourly_prize', 'Hourly Prize', 'pika|clock')],
  ['gift_card', tab('gift_cards/claimed', 'My Gift Cards', 'fontawesome|credit-card')],
  ['schedules', tab('myteam', 'My Team', 'fontawesome|calendar')],
  ['featured_prize', tab('featured_prize', 'Featured Prize', 'fontawesome|trophy')],
  ['news', tab('feed', 'News', 'fontawesome|newspaper-o')],
  ['app_battle', tab('app_battle', 'App Battle', 'pika|boxing')],
  ['my_favorites', tab('my_favorites', 'My Favorites', 'pika|heartboo')],
  ['extended_play', tab('extended_play', 'Extended Play', 'pika|flash')],
  ['prizes', tab('prizes', 'Rewards', 'pika|medal')],
]);

/** The tabs of features that members can choose as favourites. */
export const TabRegistry = {
  get: (slug = ''): FeatureTab | undefined => tabs.get(slug),
};

function tab(screen: RouteName, tabBarLabel: string, icon: IconSpec): FeatureTab {
  const tabBarIcon: FeatureTab['navigationOptions']['tabBarIcon'] = ({ focused }) => (
    <View>
      <Icon spec={icon} size={20} color={focused ? Colors.v2Pink : Colors.lightGray} />
    </View>
  );
  return { screen, navigationOptions: { tabBarLabel, tabBarIcon } };
}
