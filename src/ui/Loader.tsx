import { useState } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Assets } from '../account/Assets';
import { Theme } from '../account/Theme';
import { Background } from './Background';
import { Dimensions } from './Dimensions';
import { Image } from './Image';
import { Text } from './Text';

interface Props {
  /** A text under the animation. */
  text?: string;
  /** Usually only a height, for a part of a page. Without it, the loader fills a screen. */
  style?: StyleProp<ViewStyle>;
  loadingStyle?: StyleProp<ViewStyle>;
}

/** Shows an animation while a screen or a list is loading. */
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
