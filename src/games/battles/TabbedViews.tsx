import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import type { RouteName } from '../../app/navigation/RouteRegistry';
import { Lib } from '../../lib/Lib';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';

interface Props {
  /** The tabs, each with the route that renders its page. */
  tabs: readonly { name: string; component: RouteName }[];
}

/** Tabs whose page mounts again each time it is chosen. */
export function TabbedViews({ tabs }: Props) {
  const [active, setActive] = useState(0);
  const width = Dimensions.SCREEN_WIDTH / tabs.length;
  const page = tabs[active];
  return (
    <View style={styles.views}>
      <View role="tablist" style={styles.bar}>
        {tabs.map(({ name }, index) => (
          <Pressable
            key={name}
            role="tab"
            aria-selected={index === active}
            style={[styles.tab, { width }]}
            onPress={() => setActive(index)}
          >
            <Text style={[styles.name, index === active && styles.activeName]}>{name}</Text>
          </Pressable>
        ))}
      </View>
      <View style={[styles.marker, { width, left: active * width }]} />
      <View key={page?.name} role="tabpanel" style={styles.page}>
        {page && Lib.RouteRegistry.renderComponent(Lib.Router.getRoute(page.component))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  views: { flex: 1, backgroundColor: 'white' },
  bar: { flexDirection: 'row' },
  tab: { alignItems: 'center', paddingVertical: 14 },
  name: { color: Colors.gray6, fontSize: 14, fontWeight: 'normal' },
  activeName: { color: Colors.darkened(Colors.blue), fontWeight: 'bold' },
  marker: { height: 3, backgroundColor: Colors.blue },
  page: { flex: 1 },
});
