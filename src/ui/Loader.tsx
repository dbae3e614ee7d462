import { useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Assets } from '../account/Assets';
import { Theme } from '../account/Theme';
import { Background } from './Background';
import { Dimensions } from './Dimensions';
import { Image } from './Image';
import { Text } from './Text';

interface Props {
  /** A line under the moving picture. */
  text?: string;
  /** Usually only a height, on the ground of a page. Without it the loader is a screen itself. */
  style?: StyleProp<ViewStyle>;
  loadingStyle?: StyleProp<ViewStyle>;
}

/** Fills the place of a screen or a list until its content is there. */
export function Loader({ text = '', style, loadingStyle }: Props) {
  const [hasPicture, setHasPicture] = useState(false);
  const color = Theme.text();

  return (
    <View style={[styles.area, style ?? styles.screen]}>
      {!style && <Background />}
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
  screen: { height: Dimensions.SCREEN_HEIGHT },
  column: { alignItems: 'center' },
  picture: { width: 32, height: 32 },
  text: { marginTop: 10, textAlign: 'center' },
});
