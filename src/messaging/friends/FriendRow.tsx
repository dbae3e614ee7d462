/*
 * Lays out one friend as a card: name, text and children are stacked on the left, and `end` sits
 * beside them. The name carries the `fs-mask` class to keep it out of session replays, so any
 * other element showing it needs the same.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { replayClass } from '../../platform/sessionReplay';
import { Card } from '../../rewards/catalogue/Card';
import { Text } from '../../ui/Text';
import { type Friend, nameOf } from './friends';

interface Props {
  friend: Friend;
  /** Shown after the name. */
  text: string;
  /** Shown below the name and the text. */
  children?: ReactNode;
  /** Shown on the right. */
  end: ReactNode;
}

/** A friend in a list. */
export const FriendRow = ({ friend, text, children, end }: Props) => (
  <Card style={styles.row}>
    <View style={styles.friend}>
      <Text style={styles.name} numberOfLines={1} {...replayClass('fs-mask')}>
        {nameOf(friend)}
      </Text>
      <Text style={styles.text}>{text}</Text>
      {children}
    </View>
    {end}
  </Card>
);

/**
 * `friend` takes the width that `end` leaves over, so a long name is cut there.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 80,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    marginBottom: 10,
    paddingVertical: 10,
    paddingHorizontal: 15,
  },
  friend: { flex: 1 },
  name: { fontSize: 16, fontWeight: 'bold' },
  text: { marginTop: 2, color: Colors.gray6, fontSize: 14, lineHeight: 18 },
});
