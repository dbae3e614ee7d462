import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Image } from '../../ui/Image';

interface Props {
  source?: string | null;
  width: number;
  height: number;
  /** Adds a small triangle that points to the text below. */
  carrot?: boolean;
}

/** A picture with a grey background while it loads. */
export function FeedImage({ source, width, height, carrot = false }: Props) {
  if (!source) return null;
  return (
    <View style={[styles.frame, { width, height }]}>
      <Image source={{ uri: source }} resizeMode="cover" style={styles.picture} />
      {carrot && <View style={styles.carrot} />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { backgroundColor: Colors.lightGray2 },
  picture: { width: '100%', height: '100%' },
  carrot: {
    position: 'absolute',
    bottom: -22,
    left: 32,
    width: 30,
    height: 30,
    backgroundColor: Colors.offWhite,
    transform: [{ rotate: '45deg' }],
  },
});
