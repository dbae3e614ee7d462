import { useState } from 'react';
import { StyleSheet, Switch, View } from 'react-native';
import { Colors } from '../account/Colors';
import { useServerData } from '../lib/server/useServerData';
import { useViewed } from '../lib/tracking/useViewed';
import { DidNotLoad } from '../ui/DidNotLoad';
import { Skeleton } from '../ui/Skeleton';
import { Text } from '../ui/Text';
import type { MessageCategory } from './MessageModel';
import { type CategoryGroup, messageCategories } from './messageCategories';

declare module '../lib/server/useServerData' {
  interface ServerData {
    'message categories': CategoryGroup[];
  }
}

/** Lets the member unsubscribe from kinds of messages: `Modals.component(<MessagesSettings />)`. */
export function MessagesSettings() {
  const {
    data: groups,
    hasFailed,
    refresh,
    isRefreshing,
  } = useServerData(['message categories'], messageCategories.index);
  /** The switches that the member has pressed, until the server's list shows their new positions. */
  const [wishes, setWishes] = useState<Record<number, boolean>>({});
  /** The card never shrinks: when rows disappear, the switches must not move away from the finger. */
  const [minHeight, setMinHeight] = useState(0);
  useViewed('message_settings_viewed');

  const choose = async (id: number, isWanted: boolean) => {
    setWishes((known) => ({ ...known, [id]: isWanted }));
    await (isWanted ? messageCategories.optIn(id) : messageCategories.optOut(id));
    await refresh();
    setWishes(({ [id]: _done, ...others }) => others);
  };

  const categories = groups?.flatMap(shownOf);
  return (
    <View
      testID="MessagesSettings"
      style={{ minHeight }}
      onLayout={({ nativeEvent }) => setMinHeight(nativeEvent.layout.height)}
    >
      <View
        style={[styles.header, { backgroundColor: Colors.readableBackground(Colors.primary()) }]}
      >
        <Text role="heading" style={styles.title}>
          Message Settings
        </Text>
      </View>
      <View style={styles.heads}>
        <Text style={styles.head}>MESSAGE TYPE</Text>
        <Text style={styles.head}>SUBSCRIBED</Text>
      </View>
      {!categories && (!hasFailed || isRefreshing) && <MessageSettingsSkeleton />}
      {hasFailed && !isRefreshing && (
        <DidNotLoad what="The list of messages" onRetry={refresh} textColor={Colors.gray6} />
      )}
      {categories?.length === 0 && <Text style={styles.unavailable}>Settings Unavailable</Text>}
      {categories?.map((category) => {
        const { id = 0, name, description, parent_category_id, can_opt_out, opted_out } = category;
        return (
          <View key={id} style={[styles.row, parent_category_id ? styles.below : null]}>
            {parent_category_id ? <View style={styles.circle} /> : null}
            <View style={styles.texts}>
              <Text style={styles.name}>{name}</Text>
              <Text style={styles.description}>{description}</Text>
            </View>
            <Switch
              aria-label={name}
              value={wishes[id] ?? !opted_out}
              disabled={!can_opt_out || id in wishes}
              // Without colours of its own, a disabled switch looks off.
              trackColor={{ false: Colors.mediumGray, true: Colors.green }}
              onValueChange={(isWanted) => choose(id, isWanted)}
            />
          </View>
        );
      })}
    </View>
  );
}
MessagesSettings.isFramed = true;

/** Once the member has unsubscribed from a group, its parts are hidden. */
const shownOf = ({ parent, children }: CategoryGroup): MessageCategory[] => [
  ...(parent ? [parent] : []),
  ...((!parent?.opted_out && children) || []),
];

const MessageSettingsSkeleton = () => (
  <Skeleton style={styles.skeleton}>
    {Array.from({ length: 9 }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the bars are all alike
      <View key={index} style={styles.bar} />
    ))}
  </Skeleton>
);

const styles = StyleSheet.create({
  header: { padding: 20 },
  title: { color: 'white', fontSize: 24, fontWeight: 'bold', textAlign: 'center' },
  heads: { flexDirection: 'row', justifyContent: 'space-between', padding: 15 },
  head: { color: Colors.gray6, fontSize: 12, fontWeight: 'bold' },
  unavailable: { padding: 40, fontSize: 16, textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 15,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.disabledGray,
  },
  below: { paddingLeft: 30 },
  circle: {
    width: 8,
    height: 8,
    marginRight: 10,
    borderWidth: 1,
    borderColor: Colors.gray6,
    borderRadius: 4,
  },
  texts: { flex: 1, marginRight: 10 },
  name: { fontSize: 16, fontWeight: 'bold' },
  description: { marginTop: 2, color: Colors.gray6 },
  skeleton: { padding: 15 },
  bar: { height: 40, marginBottom: 10, borderRadius: 5 },
});
