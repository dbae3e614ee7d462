import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { Assets } from '../account/Assets';
import { Theme } from '../account/Theme';
import { Dimensions } from './Dimensions';
import { Image } from './Image';

interface Props {
  /** An address; the edition's own picture without it. */
  image?: string;
  style?: StyleProp<ImageStyle>;
  /** The theme's colour, if "transparent". */
  backgroundColor?: string;
  /** Colour alone, no picture. */
  solid?: boolean;
  testID?: string;
}

/** Lies behind everything else in the outermost view of a screen, wherever it stands there. */
export function Background({
  image = '',
  style,
  backgroundColor = 'transparent',
  solid = false,
  testID = 'Background',
}: Props) {
  const color = backgroundColor === 'transparent' ? Theme.background() : backgroundColor;
  const hasPicture = !solid && Theme.isDefault();
  return (
    <View style={[styles.screen, styles.behind, { backgroundColor: color }]} testID={testID}>
      {hasPicture && (
        <Image source={{ uri: image || Assets.background() }} style={[styles.screen, style]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: Dimensions.SCREEN_WIDTH,
    height: Dimensions.SCREEN_HEIGHT,
  },
  behind: { zIndex: -1 },
});
