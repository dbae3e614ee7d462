import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { formatNumber } from '../../lib/records/points';
import { Util } from '../../lib/Util';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import { ViewPager } from '../../ui/ViewPager';
import type { PrizeRecord, Variant } from '../records';
import { GearPoints } from './GearPoints';
import { GearRebate } from './GearRebate';

/** "Premium Tee" is sold as "Fitted Tee". */
export const styleName = ({ option1, size, title }: Variant) =>
  option1?.replace('Premium', 'Fitted') || size || title;

interface Props {
  gear: PrizeRecord;
  options: readonly Variant[];
  onChoose: (style: Variant) => void;
}

/** A pager with one page for each style of the gear. */
export function GearStyles({ gear, options, onChoose }: Props) {
  const { Prize } = Lib;
  return (
    <View style={styles.pager}>
      <ViewPager bar="dots" position="bottom" width={width}>
        {Util.uniquify(options, [], 'option1').map((option) => (
          <View key={option.option1 ?? ''} style={styles.page}>
            <Text style={styles.name}>{styleName(option)}</Text>
            <View style={styles.frame}>
              <Image
                source={{ uri: Prize.variant_image(gear, option) }}
                resizeMode="contain"
                style={styles.picture}
              />
            </View>
            <GearPoints gear={gear} option={option} />
            {Prize.discount_eligible(gear, option) && (
              <Text style={styles.before}>
                from {formatNumber(Prize.variant_points(gear, option, true))}
              </Text>
            )}
            <GearRebate gear={gear} />
            <AwesomeButton
              theme="blue"
              text="Choose"
              style={styles.button}
              onPress={() => onChoose(option)}
            />
          </View>
        ))}
      </ViewPager>
    </View>
  );
}

/** The inner width of the card around the pager. */
const width = Dimensions.SCREEN_WIDTH - 70;

const styles = StyleSheet.create({
  pager: { height: Math.max(0.6 * Dimensions.SCREEN_HEIGHT, 380) },
  // The dots cover the lower edge.
  page: { flex: 1, alignItems: 'center', paddingBottom: 40 },
  name: { marginTop: 5, fontSize: 16 },
  frame: { flex: 1, alignSelf: 'stretch', marginVertical: 10 },
  picture: { width: '100%', height: '100%' },
  before: { marginTop: 4, color: Colors.gray6, fontSize: 12, fontStyle: 'italic' },
  button: { width: 200, height: 50 },
});
