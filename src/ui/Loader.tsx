import { useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Assets } from '../account/Assets';
import { Theme } from '../account/Theme';
import { Dimensions } from './Dimensions';
import { Image } from './Image';
import { Text } from './Text';

interface Props {
  /** A line under the moving picture. */
  text?: string;
  /** Usually only a height; without it the loader is as high as the screen. */
  style?: StyleProp<ViewStyle>;
  loadingStyle?: StyleProp<ViewStyle>;
}

/** Fills the place of a screen or a list until its content is there. */
export function Loader({
  text = '',
  style = { height: Dimensions.SCREEN_HEIGHT },
  loadingStyle,
}: Props) {
  const [hasPicture, setHasPicture] = useState(false);
  const color = Theme.text();

  return (
    <View style={[styles.area, { backgroundColor: Theme.background() }, style]}>
      <View style={[styles.column, loadingStyle]} role="progressbar" aria-label={text || 'Loading'}>
        <Image
          source={{ uri: Assets.img('loader.gif') }}
          style={styles.picture}
          onLoad={() => setHasPicture(true)}
        >
          {!hasPicture && <ActivityIndicator color={color} size={32} />}
        </Image>
        <Text style={[styles.text, { color }]}>{text}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  column: { alignItems: 'center' },
  picture: { width: 32, height: 32 },
  text: { marginTop: 10, textAlign: 'center' },
});
