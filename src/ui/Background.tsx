import { createContext, useContext } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { Assets } from '../account/Assets';
import { Theme } from '../account/Theme';
import { Dimensions } from './Dimensions';
import { Image } from './Image';

interface Props {
  /** The address of a picture. The edition's own picture is the default. */
  image?: string;
  style?: StyleProp<ImageStyle>;
  /** "transparent" means the theme's colour. */
  backgroundColor?: string;
  /** Shows only the colour, without a picture. */
  solid?: boolean;
  testID?: string;
}

/** Whether the screen already has a background, for example behind the pages of tabs. */
export const HasBackground = createContext(false);

/** Fills the outermost view of a screen, behind everything else. */
export function Background({
  image = '',
  style,
  backgroundColor = 'transparent',
  solid = false,
  testID = 'Background',
}: Props) {
  if (useContext(HasBackground)) return null;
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
