import { StyleSheet, View } from 'react-native';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import { PromoSlide } from './PromoSlide';
import type { PromoEntry } from './promos';

interface Props {
  entry: PromoEntry;
  /** "WINNER" */
  heading: string;
  /** "WON" */
  verb: string;
  prizeName?: string | null;
}

/** A slide about a prize that another member has won or bought. */
export function EarnedPromo({ entry, heading, verb, prizeName }: Props) {
  const { name, avatar, prize } = entry;
  return (
    <PromoSlide subtitle={heading} picture={prize?.image}>
      <View style={styles.member}>
        {avatar && <Image source={{ uri: avatar }} style={styles.avatar} />}
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </View>
      {prizeName && (
        <Text numberOfLines={4} style={styles.prize}>
          {`${verb} ${prizeName}`}
        </Text>
      )}
    </PromoSlide>
  );
}

const styles = StyleSheet.create({
  member: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 6 },
  avatar: { width: 32, height: 32, borderRadius: 16, overflow: 'hidden' },
  name: { flex: 1, fontSize: 18, fontWeight: 'bold' },
  prize: { marginTop: 10, fontSize: 15, lineHeight: 20 },
});
