import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { Text } from '../../ui/Text';
import { MoreApps } from '../browsing/MoreApps';
import { MyDownloadedApps } from './MyDownloadedApps';
import { WebOffers } from './WebOffers';

const refreshEvents = ['App.resume', 'OrbexaNetwork.getInstalledApps.complete'] as const;

/** The member's apps and the apps to install, on separate pages. `id` is the page to open, counted from 0. */
export function MyApps({ id = 0 }: { id?: number | string }) {
  const [selected, setSelected] = useState(() => pageToOpen(id));
  // Members who return to the app see what there is to do now.
  useTrigger(refreshEvents, () => setSelected(pageToOpen(id)));

  const { installedApps, inactiveApps } = Lib.Orbexa.Network;
  if (!installedApps.length && !inactiveApps.length && !Lib.Member.isDeveloper()) {
    return <MoreApps />;
  }
  const pages = [
    ...(installedApps.length ? [{ name: 'My Apps', page: <MyDownloadedApps /> }] : []),
    { name: 'More Apps', page: <MoreApps /> },
    { name: 'Web Offers', page: <WebOffers /> },
  ];
  const open = pages[selected] ?? pages[0];
  return (
    <View style={styles.screen}>
      <View role="tablist" style={styles.bar}>
        {pages.map((page, index) => (
          <Pressable
            key={page.name}
            role="tab"
            aria-selected={page === open}
            onPress={() => setSelected(index)}
            style={({ pressed }) => [
              styles.tab,
              page === open && styles.openTab,
              pressed && styles.pressed,
            ]}
          >
            <Text style={[styles.name, page === open && styles.openName]}>{page.name}</Text>
          </Pressable>
        ))}
      </View>
      {open?.page}
    </View>
  );
}

/** Opens "More Apps" when the member has used all apps for today. */
function pageToOpen(id: number | string) {
  const { Install, Network } = Lib.Orbexa;
  const isDone = Network.installedApps.length > 0 && !Install.usage_required().length;
  return isDone ? 1 : Number(id) || 0;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  bar: { height: 55, flexDirection: 'row', backgroundColor: 'white' },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 4,
    borderBottomColor: Colors.lightGray4,
  },
  openTab: { borderBottomColor: Colors.blue },
  pressed: { opacity: 0.3 },
  name: { color: Colors.gray6 },
  openName: { color: Colors.darkBlue, fontWeight: 'bold' },
});
