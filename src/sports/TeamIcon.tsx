import { StyleSheet, View } from 'react-native';
import { Image } from '../ui/Image';
import { Text } from '../ui/Text';
import { parseColors } from './parseColors';

interface Props {
  /** The team, or a player with the same fields. */
  team: { colors?: string | null; fullname?: string; headshot?: string | null };
  /** The size of the picture without its two frames. */
  size: number;
}

/** The picture of a team. Without one, it shows the first letter of the name in the team's colours. */
export function TeamIcon({ team: { colors, fullname, headshot }, size }: Props) {
  const [main, second] = parseColors(colors);
  const square = { width: size, height: size };
  return (
    <View style={[styles.frame, styles.outer]}>
      <View style={styles.frame}>
        {headshot ? (
          <Image source={{ uri: headshot }} resizeMode="cover" style={square} />
        ) : (
          <View style={[styles.ground, square, { backgroundColor: second }]}>
            <Text style={[styles.letter, main !== '' && { color: main }]}>
              {fullname?.[0] ?? '-'}
            </Text>
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { padding: 1, borderWidth: 2, borderColor: 'white' },
  outer: { margin: 5 },
  ground: { alignItems: 'center', justifyContent: 'center' },
  letter: { fontSize: 24, fontWeight: 'bold' },
});
