import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { replayClass } from '../../platform/sessionReplay';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import { type Friend, nameOf } from './friends';

interface Props {
  friend: Friend;
  /** Follows the name. */
  text: string;
  /** Below both. */
  children?: ReactNode;
  /** On the right. */
  end: ReactNode;
}

/** A friend in a list. */
export const FriendRow = ({ friend, text, children, end }: Props) => (
  <View style={[styles.row, Theme.shadow()]}>
    <View style={styles.friend}>
      <Text style={styles.name} numberOfLines={1} {...replayClass('fs-mask')}>
        {nameOf(friend)}
      </Text>
      <Text style={styles.text}>{text}</Text>
      {children}
    </View>
    {end}
  </View>
);

const styles = StyleSheet.create({
  row: {
    width: Dimensions.SCREEN_WIDTH - 30,
    minHeight: 80,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    marginBottom: 10,
    paddingVertical: 10,
    paddingHorizontal: 15,
    backgroundColor: Colors.offWhite,
    borderRadius: 10,
  },
  friend: { flex: 1 },
  name: { fontSize: 16, fontWeight: 'bold' },
  text: { marginTop: 2, color: Colors.gray6, fontSize: 14, lineHeight: 18 },
});
