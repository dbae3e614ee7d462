import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useFocusEffect } from '@react-navigation/native';
import { type ComponentType, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { useTrigger } from '../../lib/useTrigger';
import { Dimensions } from '../../ui/Dimensions';
import { SVG } from '../../ui/icons/SVG';
import type { IconName } from '../../ui/icons/SVGList';
import { Text } from '../../ui/Text';
import { GameRoom } from './GameRoom';
import { HomeRoom } from './HomeRoom';
import { ProfileRoom } from './ProfileRoom';
import { Published } from './Published';
import { RewardsRoom } from './RewardsRoom';
import { homeRoute } from './Router';
import { TeamRoom } from './TeamRoom';
import { TrophyRoom } from './TrophyRoom';

interface RoomTab {
  name: string;
  label: string;
  room: keyof ReturnType<typeof Lib.Badges.all>;
  component: ComponentType;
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
  const [{ tabs, badges }, setShown] = useState(whatToShow);
  useTrigger(['Badges.updated', 'activity_group_available'], () => setShown(whatToShow()), {
    skipIfFired: true,
  });

  useFocusEffect(
    useCallback(() => {
      if (homeRoute() !== 'tabs') Lib.Router.goHome();
    }, []),
  );

  const { offWhite, lightGray, badgeRed } = Lib.Colors;
  const bar = { backgroundColor: Lib.Theme.navBar(), borderTopColor: lightGray };
  return (
    <Tab.Navigator
      initialRouteName="HomeRoom"
      backBehavior="none"
      screenOptions={{ headerShown: false, tabBarStyle: [styles.bar, bar], lazy: true }}
      layout={({ navigation, children }) => (
        <Published as="tabs" navigation={navigation}>
          {children}
        </Published>
      )}
    >
      {tabs.map(({ name, label, room, component, icon, size, marginTop }) => (
        <Tab.Screen
          key={name}
          name={name}
          component={component}
          options={{
            tabBarBadge: badges[room] ?? undefined,
            tabBarBadgeStyle: { backgroundColor: badgeRed },
            tabBarItemStyle: styles.item,
            tabBarAccessibilityLabel: label,
            tabBarLabel: ({ focused }) => (
              <Text style={[styles.label, { color: offWhite, opacity: focused ? 1 : 0.5 }]}>
                {label}
              </Text>
            ),
            tabBarIcon: ({ focused }) => (
              <View style={{ marginTop, opacity: focused ? 1 : 0.5 }}>
                <SVG name={icon} size={size} fills={offWhite} />
              </View>
            ),
          }}
        />
      ))}
    </Tab.Navigator>
  );
}

const whatToShow = () => ({ tabs: getTabs(), badges: Lib.Badges.all() });

export function getTabs(): RoomTab[] {
  const smaller = Dimensions.SCREEN_SIZE === 'small' ? 5 : 0;
  const tab = (
    name: string,
    label: string,
    room: RoomTab['room'],
    component: ComponentType,
    icon: IconName,
    size: number,
    marginTop: number,
  ): RoomTab => ({ name, label, room, component, icon, size: size - smaller, marginTop });

  const league = teamIcon(Lib.Program.league());
  return [
    tab('HomeRoom', 'EARN', 'home', HomeRoom, 'nav_lightning', 30, 5),
    tab('GameRoom', 'APPS', 'game', GameRoom, 'nav_dice', 30, 3),
    tab('RewardsRoom', 'REWARD', 'rewards', RewardsRoom, 'nav_rewards', 40, 5),
    ...(Lib.Feature.isAvailable('team_room')
      ? [tab('TeamRoom', 'TEAM', 'team', TeamRoom, Lib.Assets.sportsIcon(), ...league)]
      : []),
    tab('TrophyRoom', 'WINS', 'trophy', TrophyRoom, 'star', 30, 4),
    tab('ProfileRoom', 'PROFILE', 'profile', ProfileRoom, 'emoji_smiley', 35, 2),
  ];
}

/** Size and top margin of the ball or sticks on the team's tab. */
function teamIcon(league: string): [size: number, marginTop: number] {
  if (league === 'NBA') return [36, 4];
  return [40, league === 'MLB' || league === 'NHL' ? 8 : 7];
}

const styles = StyleSheet.create({
  bar: { height: 60, borderTopWidth: 1 },
  item: { height: 55 },
  label: { fontSize: 10 },
});
