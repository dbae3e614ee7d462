/*
 * Shows one winner as a row that can be pressed. The sentence comes from winOf, which goes back
 * one day from created_at and leaves the date out if it can't be read. A press goes to
 * openPrizesLike, which opens the gear page for a prize whose name contains neither "Gift" nor
 * "Card", provided that gear is available, and the gift cards otherwise.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { Avatar } from '../../ui/Avatar';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import { openPrizesLike, type Winner, winOf } from './useWinners';

/** Shows a winner with the prize and the date. */
export const WinnerRow = ({ winner }: { winner: Winner }) => (
  <Pressable
    role="button"
    style={[styles.row, Theme.shadow()]}
    onPress={() => openPrizesLike(winner, 'winners')}
  >
    <Avatar size={50} />
    <View style={styles.texts}>
      <Text style={styles.name} numberOfLines={1}>
        {winner.name}
      </Text>
      <Text style={styles.win}>{winOf(winner)}</Text>
    </View>
    <Image
      source={{ uri: Lib.Prize.image(winner.prize) }}
      resizeMode="contain"
      style={styles.picture}
    />
  </Pressable>
);

/**
 * Width, least height and bottom margin equal those of the placeholder bars in Winners. Change
 * them together, or the list jumps when it has loaded.
 */
const styles = StyleSheet.create({
  row: {
    width: Dimensions.SCREEN_WIDTH - 30,
    minHeight: 80,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    padding: 10,
    marginBottom: 15,
    backgroundColor: Colors.offWhite,
    borderRadius: 10,
  },
  texts: { flex: 1 },
  name: { fontSize: 16, fontWeight: 'bold' },
  win: { marginTop: 2, fontSize: 14, lineHeight: 18 },
  picture: { width: 60, height: 60 },
});
