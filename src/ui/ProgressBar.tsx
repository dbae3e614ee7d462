/*
 * Draws a horizontal progress bar from a percentage that may be a number or a text. The value
 * becomes a fraction from 0 to 1, which divides the track between a filled part and an empty one.
 * All inner sizes follow from the bar's height, so a caller changes the proportions through
 * `style` alone.
 */
import { memo } from 'react';
import { PixelRatio, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { toPoints } from '../lib/records/points';
import { Dimensions } from './Dimensions';
import { insetShadow } from './insetShadow';

interface Props {
  /** Texts such as "1,250" are accepted too. */
  percent?: number | string;
  /** The default is the edition's gold. */
  fillColor?: string;
  backgroundColor?: string;
  /** The `height` is that of the bar. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export const ProgressBar = memo(function ProgressBar({
  percent,
  fillColor = '',
  backgroundColor = '',
  style,
  testID = 'ProgressBar',
}: Props) {
  // Values outside the range are clamped: 25 gives 0.25, 150 gives 1 and -5 gives 0.
  const fraction = Math.min(Math.max(toPoints(percent) / 100, 0), 1);
  // The style may be a nested list, so it is flattened first. Only a numeric height counts; with
  // one such as '50%', the fill is sized for 10 points although the track still takes the given
  // height.
  const given = StyleSheet.flatten(style)?.height;
  const height = typeof given === 'number' ? given : 10;
  // A bar of 10 points gets a fill of 6.5, with a highlight about 1.9 high.
  const fillHeight = 0.65 * height;
  const fill = fillColor || Colors.getGold();
  const isDefault = Theme.isDefault();

  // The two flex values add up to 1, so 0.25 stands against 0.75. At 0 the filled part is left
  // out, because its minimum width would show as progress.
  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(fraction * 100)}
      testID={testID}
      style={[
        styles.track,
        insetShadow,
        {
          height,
          borderRadius: height,
          backgroundColor: backgroundColor || (isDefault ? Colors.offWhite2 : Colors.offWhite),
          borderColor: isDefault ? Colors.offWhite2 : Colors.disclaimerGray,
        },
        style,
      ]}
    >
      {fraction > 0 && (
        <View
          style={{
            flex: fraction,
            // Makes the first percent visible.
            minWidth: fillHeight,
            height: fillHeight,
            borderRadius: height,
            backgroundColor: fill,
          }}
        >
          <View
            style={{
              height: fillHeight / 3.5,
              marginTop: fillHeight / 4.5,
              marginHorizontal: fillHeight / 3,
              borderRadius: height,
              backgroundColor: Colors.transformByLuminence(fill, 0.07),
            }}
          />
        </View>
      )}
      <View style={{ flex: 1 - fraction }} />
    </View>
  );
});

const styles = StyleSheet.create({
  track: {
    width: 0.9 * Dimensions.SCREEN_WIDTH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    // On half a pixel, browsers would render the filled part off-centre.
    marginTop: PixelRatio.roundToNearestPixel(5.5),
    paddingHorizontal: 5,
    borderWidth: 1,
    overflow: 'hidden',
  },
});
