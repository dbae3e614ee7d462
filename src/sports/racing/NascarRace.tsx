/*
 * Draws one race as a card in three layers: the picture, a tint and the centred white texts. The
 * venue and the network are left out when the race has none.
 */
import { StyleSheet, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import { gameTime } from '../gameTime';
import type { RaceRecord } from '../records';

interface Props {
  race: RaceRecord;
  /** The index in the list, which decides the picture if the track has none. */
  index: number;
  /** The tint of the picture. */
  backgroundColor?: string;
}

/** A race on a picture of its track. */
export function NascarRace({ race, index, backgroundColor }: Props) {
  const { game_name, venue, venu_image, broadcast_network } = race;
  // Without a picture of its own, a race gets one of four in turn: index 0 gives number 1, index 3
  // number 4 and index 4 number 1 again.
  const picture = venu_image || Assets.img(`race-tracks/race-track-${(index % 4) + 1}.jpg`);
  // The name is cut at " at ", as the venue has its own line: "Gold Cup at Silver Loop" becomes
  // "Gold Cup". The tint has to stay before the texts, or it would cover them.
  return (
    <Image source={{ uri: picture }} style={styles.card}>
      <View style={[styles.tint, { backgroundColor }]} />
      <Text style={[styles.text, styles.name]}>{game_name?.split(' at ')[0]}</Text>
      {venue && <Text style={[styles.text, styles.venue]}>@{venue}</Text>}
      <Text style={styles.text}>{gameTime(race.game_start_time)}</Text>
      {broadcast_network && (
        <Text style={[styles.text, styles.network]}>on {broadcast_network}</Text>
      )}
    </Image>
  );
}

const styles = StyleSheet.create({
  card: {
    height: 200,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 15,
    borderBottomWidth: 1,
    borderBottomColor: 'white',
  },
  tint: { ...StyleSheet.absoluteFill, opacity: 0.75 },
  text: { color: 'white', fontSize: 16, lineHeight: 24, textAlign: 'center' },
  name: { fontSize: 26, lineHeight: 32, fontWeight: 'bold' },
  venue: { fontWeight: 'bold' },
  network: { fontSize: 12 },
});
