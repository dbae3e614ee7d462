import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { hasEnded } from '../lib/time/hasEnded';
import { TimeHelper } from '../lib/time/TimeHelper';
import { Util } from '../lib/Util';
import { replayClass } from '../platform/sessionReplay';
import { Ion } from '../ui/icons/Ion';
import { Text } from '../ui/Text';
import type { MessageRecord } from './MessageModel';

/** A message in a list, with its date, an unread mark and the member's progress. */
export function MessageRow({ message }: { message: MessageRecord }) {
  const { title, created_at, viewed_at } = message;
  return (
    <TouchableOpacity
      accessibilityRole="link"
      style={[styles.row, Theme.shadow()]}
      onPress={() => Lib.Message.launch(message, true)}
    >
      <View style={styles.side}>
        {!viewed_at && <View style={styles.dot} role="img" aria-label="Unread" />}
      </View>
      <View style={styles.texts}>
        {created_at && <Text style={styles.date}>{TimeHelper.date(new Date(created_at))} </Text>}
        <Text style={styles.title} numberOfLines={2} {...replayClass('fs-mask')}>
          {Util.cleanString(title)}
        </Text>
      </View>
      <Progress message={message} />
    </TouchableOpacity>
  );
}

function Progress({ message: { bonus, completed_at } }: { message: MessageRecord }) {
  if (bonus ? bonus.completed_at : completed_at) {
    return (
      <View role="img" aria-label="Completed">
        <Ion name="ios-checkmark-circle" size={30} color={Colors.green} />
      </View>
    );
  }
  const { event_count = 0, event_counter = 0 } = bonus ?? {};
  if (!bonus || hasEnded(bonus.expires_at) || event_count <= 1) return null;
  return (
    <View style={[styles.pill, { backgroundColor: Colors.getGold() }]}>
      <Text style={styles.count}>{`${event_counter ?? 0} / ${event_count}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 70,
    paddingVertical: 10,
    paddingRight: 15,
    backgroundColor: Colors.offWhite,
    borderRadius: 10,
  },
  side: { width: 30, alignItems: 'center' },
  dot: { width: 10, height: 10, backgroundColor: Colors.blue, borderRadius: 5 },
  texts: { flex: 1, marginRight: 10 },
  date: { color: Colors.gray6, fontSize: 12, fontStyle: 'italic' },
  title: { marginTop: 2, fontSize: 16 },
  pill: { paddingVertical: 4, paddingHorizontal: 12, borderRadius: 14 },
  count: { color: Colors.brown, fontWeight: 'bold' },
});
