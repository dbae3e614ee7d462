import type { ReactElement } from 'react';
import { View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { FontAwesome } from '../../ui/icons/FontAwesome';
import { RERiri } from '../../ui/icons/RERiri';
import type { RouteName } from './RouteRegistry';

interface FeatureTab {
  screen: RouteName;
  navigationOptions: {
    tabBarLabel: string;
    tabBarIcon: (state: { focused: boolean }) => ReactElement;
  };
}

const tabs = new Map<string, FeatureTab>([
  ['my_apps', tab('myapps', 'My Apps', RERiri, 'heartmob')],
  ['trivia', tab('trivia/home', 'Trivia', RERiri, 'help')],
  ['hourly_prize', tab('hourly_prize', 'Hourly Prize', RERiri, 'clock')],
  ['gift_card', tab('gift_cards/claimed', 'My Gift Cards', FontAwesome, 'credit-card')],
  ['schedules', tab('myteam', 'My Team', FontAwesome, 'calendar')],
  ['featured_prize', tab('featured_prize', 'Featured Prize', FontAwesome, 'trophy')],
  ['news', tab('feed', 'News', FontAwesome, 'newspaper-o')],
  ['app_battle', tab('app_battle', 'App Battle', RERiri, 'boxing')],
  ['my_favorites', tab('my_favorites', 'My Favorites', RERiri, 'heartboo')],
  ['extended_play', tab('extended_play', 'Extended Play', RERiri, 'flash')],
  ['prizes', tab('prizes', 'Rewards', RERiri, 'medal')],
]);

/** The tab of a feature that a member has made a favourite. */
export const TabRegistry = {
  get: (slug = ''): FeatureTab | undefined => tabs.get(slug),
};

function tab(
  screen: RouteName,
  tabBarLabel: string,
  Icon: typeof RERiri | typeof FontAwesome,
  glyph: string,
): FeatureTab {
  const tabBarIcon: FeatureTab['navigationOptions']['tabBarIcon'] = ({ focused }) => (
    <View>
      <Icon name={glyph} size={20} color={focused ? Lib.Colors.v2Pink : Lib.Colors.lightGray} />
    </View>
  );
  return { screen, navigationOptions: { tabBarLabel, tabBarIcon } };
}
