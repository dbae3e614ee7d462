import { useEffect, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { Text } from '../../ui/Text';
import type { RouteName } from './RouteRegistry';
import { WholeScreen } from './screenLayout';

interface LegacyTab {
  key: string;
  title: string;
  icon: string;
  route: RouteName;
}

declare module '../../lib/Trigger' {
  interface Events {
    'HourlyPrize.feed': undefined;
  }
}

/** The home screen of members who joined with the older onboarding. */
export function TabNavigator() {
  const [selected, setSelected] = useState(Lib.Router.HOME_TAB);
  useTrigger('HourlyPrize.feed', () => setSelected(Lib.Router.HOME_TAB));
  useEffect(() => {
    Lib.Router.current_tab = selected;
  }, [selected]);

  const tabs = legacyTabs();
  const { route } = tabs.find(({ key }) => key === selected) ?? tabs[0];
  const Page = Lib.RouteRegistry.getComponent(route);
  const [main, color = '#000'] = Lib.Program.colors();
  const background = Colors.readableBackground(color);
  const textColor = Colors.textOn(background);

  return (
    <View style={styles.page}>
      <View style={styles.page}>
        <WholeScreen key={route}>{Page && <Page />}</WholeScreen>
      </View>
      <View
        role="tablist"
        style={[styles.bar, { backgroundColor: background, borderTopColor: main }]}
      >
        {tabs.map(({ key, title, icon }) => {
          const isSelected = key === selected;
          return (
            <Pressable
              key={key}
              testID={`${title} Tab`}
              role="tab"
              aria-selected={isSelected}
              style={styles.tab}
              onPress={() => requestAnimationFrame(() => setSelected(key))}
            >
              <Image
                source={{ uri: Assets.img(`navigation/${icon}.png`) }}
                style={[
                  styles.icon,
                  { tintColor: isSelected ? main : textColor, opacity: isSelected ? 1 : 0.5 },
                ]}
              />
              <Text style={[styles.title, { color: textColor, opacity: isSelected ? 1 : 0.85 }]}>
                {title}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

function legacyTabs(): [LegacyTab, ...LegacyTab[]] {
  const { HOME_TAB, HOURLY_PRIZE_TAB, MY_APPS_TAB, MORE_TAB } = Lib.Router;
  const early = Lib.Feature.iosPrerelease();
  return [
    { key: HOME_TAB, title: 'Home', icon: 'icon-home', route: 'feed' },
    {
      key: HOURLY_PRIZE_TAB,
      title: early ? 'Rewards' : 'Hourly Prize',
      icon: 'icon-hourly-prize',
      route: early ? 'dev_gear' : 'hourly_prize',
    },
    {
      key: MY_APPS_TAB,
      title: early ? 'Trivia' : 'My Apps',
      icon: 'icon-apps',
      route: early ? 'trivia/home' : 'my_apps',
    },
    { key: MORE_TAB, title: 'More', icon: 'icon-menu', route: 'more' },
  ];
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: { flexDirection: 'row', borderTopWidth: 1 },
  tab: { flex: 1, alignItems: 'center', paddingVertical: 8 },
  icon: { width: 20, height: 20 },
  title: { fontSize: 12 },
});
