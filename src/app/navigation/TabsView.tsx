import {
  type BottomTabNavigationOptions,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { useHomeCheck } from '../../feeds/useHomeCheck';
import { Debug } from '../../lib/Debug';
import { Lib } from '../../lib/Lib';
import { useTrigger } from '../../lib/useTrigger';
import { Dimensions } from '../../ui/Dimensions';
import { fontFamily } from '../../ui/font';
import { SVG } from '../../ui/icons/SVG';
import type { IconName } from '../../ui/icons/SVGList';
import { Text } from '../../ui/Text';
import { GameRoom } from './GameRoom';
import { HomeRoom } from './HomeRoom';
import { ProfileRoom } from './ProfileRoom';
import { Published } from './Published';
import { RewardsRoom } from './RewardsRoom';
import { TeamRoom } from './TeamRoom';
import { TrophyRoom } from './TrophyRoom';

interface RoomTab {
  name: string;
  component: ComponentType;
  label: string;
  badge?: string | number;
  icon: IconName;
  size: number;
  marginTop: number;
}

declare module '../../lib/Trigger' {
  interface Events {
    activity_group_available: undefined;
  }
}

const Tab = createBottomTabNavigator();

/** The home of most members: a room for each thing there is to do. */
export function TabsView() {
  const [tabs, setTabs] = useState(getTabs);
  // The room in front clears its badge before this component listens.
  useTrigger(['Badges.updated', 'activity_group_available'], () => setTabs(getTabs()));

  useHomeCheck('tabs');

  const { offWhite, lightGray, badgeRed } = Colors;
  const bar = { backgroundColor: Theme.navBar(), borderTopColor: lightGray };
  const shared: BottomTabNavigationOptions = {
    headerShown: false,
    tabBarAllowFontScaling: false,
    // Also while the keyboard makes the screen wider than high.
    tabBarLabelPosition: 'below-icon',
    tabBarStyle: [styles.bar, bar],
    tabBarItemStyle: styles.item,
    tabBarIconStyle: styles.icon,
    tabBarBadgeStyle: [styles.badge, { backgroundColor: badgeRed }],
  };
  return (
    <Tab.Navigator
      initialRouteName="HomeRoom"
      screenOptions={shared}
      layout={({ navigation, children }) => (
        <Published as="tabs" navigation={navigation}>
          {children}
        </Published>
      )}
    >
      {tabs.map(({ name, component, label, badge, icon, size, marginTop }) => (
        <Tab.Screen
          key={name}
          name={name}
          component={component}
          options={{
            tabBarBadge: badge,
            tabBarAccessibilityLabel: badge ? `${label}, ${badge}` : label,
            tabBarLabel: ({ focused }) => (
              <Text style={[styles.label, { color: offWhite }, !focused && styles.faded]}>
                {label}
              </Text>
            ),
            tabBarIcon: ({ focused }) => (
              <View style={[{ marginTop }, !focused && styles.faded]}>
                <SVG name={icon} size={size} fills={offWhite} />
              </View>
            ),
          }}
        />
      ))}
    </Tab.Navigator>
  );
}

export function getTabs(): RoomTab[] {
  const { Badges, Feature, Program } = Lib;
  const badges = Badges.all();
  const smaller = Dimensions.SCREEN_SIZE === 'small' ? 5 : 0;
  const tab = (
    name: string,
    component: ComponentType,
    label: string,
    room: keyof typeof badges,
    icon: IconName,
    size: number,
    marginTop: number,
  ): RoomTab => ({
    name,
    component,
    label,
    badge: badges[room] ?? undefined,
    icon,
    size: size - smaller,
    marginTop,
  });

  const teamTab = () =>
    tab('TeamRoom', TeamRoom, 'TEAM', 'team', Assets.sportsIcon(), ...teamIcon(Program.league()));
  const tabs = [
    tab('HomeRoom', HomeRoom, 'EARN', 'home', 'nav_lightning', 30, 5),
    tab('GameRoom', GameRoom, 'APPS', 'game', 'nav_dice', 30, 3),
    tab('RewardsRoom', RewardsRoom, 'REWARD', 'rewards', 'nav_rewards', 40, 5),
    ...(Feature.isAvailable('team_room') ? [teamTab()] : []),
    tab('TrophyRoom', TrophyRoom, 'WINS', 'trophy', 'star', 30, 4),
    tab('ProfileRoom', ProfileRoom, 'PROFILE', 'profile', 'emoji_smiley', 35, 2),
  ];
  Debug.log(
    'tabs:view',
    'TabsView:tabs',
    tabs.map(({ name }) => name),
  );
  return tabs;
}

/** Size and top margin of the ball or sticks on the team's tab. */
function teamIcon(league: string): [size: number, marginTop: number] {
  if (league === 'NBA') return [36, 4];
  return [40, league === 'MLB' || league === 'NHL' ? 8 : 7];
}

const styles = StyleSheet.create({
  bar: { height: 60, borderTopWidth: 1 },
  item: { height: 55 },
  icon: { width: 40, height: 39 },
  badge: { fontFamily, fontSize: 12 },
  label: { fontSize: 10, lineHeight: 12 },
  faded: { opacity: 0.5 },
});
