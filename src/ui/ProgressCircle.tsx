/*
 * Draws a round progress indicator with a picture or a star in the middle and two lines of text
 * below. Value and maximum become a fraction, which sets both the sweep of the coloured arc and
 * the percentage for screen readers. Left out, the value and the picture are read from Lib.Prize
 * at each render.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { Arc } from './Arc';
import { Image } from './Image';
import { SVG } from './icons/SVG';
import { Text } from './Text';

interface Props {
  value?: number;
  /** The value of a full ring. */
  maxValue?: number;
  size?: number;
  /**
   * The width of both the grey ring and the coloured arc on it.
   */
  barWidth?: number;
  /** Only the first colour is used. */
  barColor?: readonly string[];
  rimColor?: string;
  /** The address of the picture in the middle. An empty text shows a star. */
  image?: string;
  label?: string;
  subLabel?: string;
  /**
   * Applies to both lines of text, as does `labelColor`.
   */
  labelSize?: number;
  labelColor?: string;
}

/** Shows a prize's picture inside a ring with the progress towards it. The default is the chosen prize. */
export function ProgressCircle({
  value = Lib.Prize.progress(),
  maxValue = 200,
  size = 200,
  barWidth = 5,
  barColor: [barColor = Lib.Program.colors(2)] = [],
  rimColor = Colors.offWhite2,
  image = Lib.Prize.image(),
  label = '',
  subLabel = '',
  labelSize = 14,
  labelColor = Colors.gray6,
}: Props) {
  // 50 of 200 gives 0.25, a sweep of 90 degrees. A maximum of 0 counts as 100, and a NaN ends up
  // as 0.
  const fraction = Math.min(Math.max(value / (maxValue || 100), 0), 1) || 0;
  // The 21 points are twice the 10.5 of `styles.disc`, which centres the disc: a size of 200
  // leaves 179. Change both together.
  const disc = size - 21;
  const picture = 0.7 * disc;
  const text = { color: labelColor, fontSize: labelSize };

  // Later arcs cover earlier ones, so the grey ring comes before the progress. An empty subLabel
  // becomes a non-breaking space, which keeps the line's height.
  return (
    <View style={styles.column}>
      <View
        role="progressbar"
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(fraction * 100)}
        style={{ width: size, height: size }}
      >
        <Arc size={size} inset={0.5} width={barWidth} color={Colors.disabledGray} />
        <Arc size={size} inset={0.5} width={barWidth} color={barColor} sweep={360 * fraction} />
        <Arc size={size} width={1} color={rimColor} />
        <View style={[styles.disc, { width: disc, height: disc, borderRadius: disc / 2 }]}>
          {image ? (
            <Image
              source={{ uri: image }}
              resizeMode="contain"
              style={{ width: picture, height: picture }}
            />
          ) : (
            <SVG name="star" fills={Colors.disabledGray} size={picture} />
          )}
        </View>
      </View>
      <Text style={[styles.label, text]}>{label}</Text>
      <Text style={[styles.subLabel, text]}>{subLabel || '\u00a0'}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  disc: {
    position: 'absolute',
    top: 10.5,
    left: 10.5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.offWhite,
  },
  label: { marginTop: 10, textAlign: 'center' },
  subLabel: { opacity: 0.6, textAlign: 'center' },
});
