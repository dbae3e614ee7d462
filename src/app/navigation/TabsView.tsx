import {
  type BottomTabNavigationOptions,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import type { ParamListBase, RouteProp } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { useHomeCheck } from '../../feeds/useHomeCheck';
import { Lib } from '../../lib/Lib';
import { useLive } from '../../lib/rendering/useLive';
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
import { screenLayout } from './screenLayout';
import { TeamRoom } from './TeamRoom';
import { TrophyRoom } from './TrophyRoom';

interface RoomTab {
  name: keyof typeof rooms;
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

const rooms = { HomeRoom, GameRoom, RewardsRoom, TeamRoom, TrophyRoom, ProfileRoom };

/** The home of most members, with a tab for each room. */
export function TabsView() {
  useHomeCheck('tabs');

  const { offWhite, lightGray, badgeRed } = Colors;
  const bar = { backgroundColor: Theme.navBar(), borderTopColor: lightGray };
  const shared: BottomTabNavigationOptions = {
    headerShown: false,
    sceneStyle: { backgroundColor: Theme.background() },
    tabBarAllowFontScaling: false,
    // Otherwise the label moves when the keyboard makes the screen wider than high.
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
      screenLayout={screenLayout}
      layout={({ navigation, children }) => (
        <Published as="tabs" navigation={navigation}>
          {children}
        </Published>
      )}
    >
      {getTabs().map(({ name, label, badge, icon, size, marginTop }) => (
        <Tab.Screen
          key={name}
          name={name}
          component={RoomScreen}
          options={{
            tabBarBadge: badge,
            tabBarAccessibilityLabel: badge ? `${label}, ${spoken(badge)}` : label,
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

/** Returns the text of a badge for screen readers, which would skip a red dot. */
const spoken = (badge: string | number) => String(badge).trim() || 'new';

function RoomScreen({ route }: { route: RouteProp<ParamListBase> }) {
  useLive();
  const Room = rooms[route.name as keyof typeof rooms];
  return <Room />;
}

function getTabs(): RoomTab[] {
  const { Badges, Feature, Program } = Lib;
  const badges = Badges.all();
  const smaller = Dimensions.SCREEN_SIZE === 'small' ? 5 : 0;
  const tab = (
    name: RoomTab['name'],
    label: string,
    room: keyof typeof badges,
    icon: IconName,
    size: number,
    marginTop: number,
  ): RoomTab => ({
    name,
    label,
    badge: badges[room] ?? undefined,
    icon,
    size: size - smaller,
    marginTop,
  });

  const teamTab = () =>
    tab('TeamRoom', 'TEAM', 'team', Assets.sportsIcon(), ...teamIcon(Program.league()));
  return [
    tab('HomeRoom', 'EARN', 'home', 'nav_lightning', 30, 5),
    tab('GameRoom', 'APPS', 'game', 'nav_dice', 30, 3),
    tab('RewardsRoom', 'REWARD', 'rewards', 'nav_rewards', 40, 5),
    ...(Feature.isAvailable('team_room') ? [teamTab()] : []),
    tab('TrophyRoom', 'WINS', 'trophy', 'star', 30, 4),
    tab('ProfileRoom', 'PROFILE', 'profile', 'emoji_smiley', 35, 2),
  ];
}

/** Returns the size and top margin of the sports icon on the team's tab. */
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
  faded: { opacity: 0.65 },
});
