import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { useRerender } from '../../lib/rendering/useRerender';
import { Background } from '../../ui/Background';
import { Text } from '../../ui/Text';
import type { MenuItem, MenuSection } from './MenuSection';
import { menuSections } from './menuSections';
import { useNotificationAlerts } from './useNotificationAlerts';

const delay = 1000;

/** The developer menu. */
export function DevTools() {
  useNotificationAlerts();
  // Menu items change values without firing events, so the menu is rendered again after each press.
  const rerender = useRerender();
  const press = ({ onPress }: MenuItem) => {
    Lib.Modals.closeAll();
    setTimeout(async () => {
      await onPress();
      rerender();
    }, delay);
  };

  const { player_id, id } = Lib.Member.current;
  return (
    <View style={styles.page}>
      <View style={styles.ids}>
        <Text style={[styles.id, { color: Theme.text() }]}>{`PLAYER ID: ${player_id}`}</Text>
        <Text style={[styles.id, { color: Theme.text() }]}>{`MEMBER ID: ${id}`}</Text>
      </View>
      <ScrollView testID="Dev Tools" style={styles.list}>
        {menuSections().map((section) => (
          <Section key={section.title} section={section} onPress={press} />
        ))}
      </ScrollView>
      <Background solid />
    </View>
  );
}

interface SectionProps {
  section: MenuSection;
  onPress: (item: MenuItem) => void;
}

const Section = ({ section: { title, items }, onPress }: SectionProps) => (
  <View>
    <Text role="heading" style={styles.heading}>
      {title.toUpperCase()}
    </Text>
    {items.map((item) => (
      <Pressable
        key={item.title}
        testID={item.title}
        role="button"
        onPress={() => onPress(item)}
        style={({ pressed }) => [styles.item, pressed && styles.pressed]}
      >
        <Text style={[styles.itemText, { color: Theme.text() }]}>{item.title}</Text>
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  ids: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    paddingVertical: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.mediumGray,
  },
  id: { fontSize: 12, fontWeight: 'bold' },
  list: { flex: 1 },
  heading: {
    paddingHorizontal: 15,
    paddingVertical: 8,
    backgroundColor: Colors.mediumNavy,
    color: Colors.offWhite,
    fontSize: 13,
    fontWeight: 'bold',
  },
  item: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 15,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.mediumGray,
  },
  pressed: { opacity: 0.5 },
  itemText: { fontSize: 16 },
});
