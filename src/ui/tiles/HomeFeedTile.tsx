import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Text } from '../Text';

interface Props {
  /** The text of the ribbon. An empty text shows no ribbon. */
  tag: string;
  /** Lets the content fill the frame. */
  fullSize?: boolean;
  testID?: string;
  children: ReactNode;
}

/** The frame of the older tiles: a pale box with a golden ribbon. */
export function HomeFeedTile({ tag, fullSize = false, testID = '', children }: Props) {
  return (
    <View testID={testID} style={[styles.outer, tag !== '' && !fullSize && styles.lowered]}>
      <View style={[styles.content, !fullSize && styles.padded]}>{children}</View>
      {tag !== '' && (
        <View style={styles.ribbon}>
          <View style={styles.notch} />
          <Text style={styles.tag}>{tag}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  outer: { alignSelf: 'stretch', overflow: 'hidden' },
  lowered: { marginTop: 7 },
  content: {
    margin: 10,
    marginBottom: 5,
    backgroundColor: Colors.offWhite,
    borderBottomWidth: 1,
    borderColor: Colors.lightGray,
  },
  padded: { padding: 15, borderRightWidth: 1 },
  ribbon: { position: 'absolute', top: 0, right: 5, flexDirection: 'row' },
  // The borders form the notched end of a ribbon.
  notch: {
    width: 12,
    height: 24,
    borderWidth: 12,
    borderRightWidth: 0,
    borderColor: Colors.gold,
    borderLeftColor: 'transparent',
  },
  tag: {
    height: 24,
    paddingLeft: 15,
    paddingRight: 10,
    backgroundColor: Colors.gold,
    color: Colors.brown,
    fontSize: 11,
    lineHeight: 24,
    fontWeight: 'bold',
    textAlign: 'right',
  },
});

/** Styles for the content of these tiles. */
export const HomeFeedTileStyles = StyleSheet.create({
  wrapper: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    marginTop: 5,
    marginBottom: 20,
    borderWidth: 1,
    borderColor: 'white',
  },
  border: { borderWidth: 1, borderColor: 'white' },
  h1: {
    color: '#333',
    fontSize: 20,
    fontWeight: 'bold',
    marginBottom: Platform.OS === 'ios' ? 5 : 0,
  },
  p: { color: '#777', fontSize: 16, lineHeight: 22 },
  disclaimer: {
    color: '#777',
    fontSize: 12,
    fontWeight: '100',
    lineHeight: 22,
    textAlign: 'center',
  },
});
