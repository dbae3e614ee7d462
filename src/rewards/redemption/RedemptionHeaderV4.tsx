/*
 * Shows a bar with the picture, name and points of either a prize being ordered or an earlier
 * order. Only a prize gets the CHANGE button, which leads to `changePrize`: that function gives up
 * the current order and then picks the screen for choosing another one. The component itself holds
 * no state and takes what it shows from its props.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { formatNumber, toPoints } from '../../lib/records/points';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import type { PrizeRecord, RedemptionRecord } from '../records';
import { nameOf, pictureOf } from './orders';

interface Props {
  /** The prize that is being ordered. */
  prize?: PrizeRecord;
  /** The prize can't be changed at the moment. */
  isFixed?: boolean;
  /** An earlier order, instead of `prize`. */
  redemption?: RedemptionRecord;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The header of the order screens, with the prize and a button to change it. */
export function RedemptionHeaderV4({ prize, isFixed, redemption = {}, containerStyle }: Props) {
  // `prize` wins over `redemption` here, in the points and in the name, so the three can't
  // describe different things when both are passed. With neither, the empty default for
  // `redemption` keeps the property reads from failing.
  const picture = prize ? Lib.Prize.image(prize, 'small') : pictureOf(redemption);
  const points = toPoints((prize ?? redemption).points);
  // `containerStyle` comes after this colour in the style list, so a caller can replace it.
  const backgroundColor = Theme.isDefault() ? Colors.offWhite2 : Colors.offWhite;
  return (
    <View
      style={[
        styles.bar,
        Theme.shadow({ elevation: 5 }, true),
        { backgroundColor },
        containerStyle,
      ]}
    >
      <Image
        source={{ uri: picture }}
        resizeMode="contain"
        style={styles.picture}
        imageStyle={styles.rounded}
      />
      <View style={styles.texts}>
        <Text style={styles.name} numberOfLines={2}>
          {nameOf({ prize: prize ?? redemption.prize })}
        </Text>
        <Text style={[styles.points, { color: Theme.gold(true) }]}>
          {formatNumber(points)} points
        </Text>
      </View>
      {prize && (
        <Text
          style={[styles.change, isFixed && styles.disabled]}
          onPress={isFixed ? undefined : () => changePrize(prize)}
        >
          CHANGE
        </Text>
      )}
    </View>
  );
}

/** Ends the order and leads back to the prizes. */
function changePrize({ name = '' }: PrizeRecord) {
  // The order is given up before any navigation, so the next screen doesn't open with it still in
  // progress. Going back is preferred if the onboarding selection is the previous screen, which
  // avoids opening it twice. Outside onboarding, the name selects the page: 'Coffee Gift Card'
  // opens 'GIFT CARDS', while 'Blue Hoodie' or a missing name passes an empty page.
  const { Member, Redemption, Router } = Lib;
  Redemption.giveUp(true);
  handles.toolbarDots?.set(null, 1);
  if (Router.getPreviousRoute() === 'onboarding_gift_card_selection') Router.back();
  else if (Member.isOnboarding()) Router.goto('onboarding_gift_card_selection');
  else Router.goto('prizes', { page: /Gift|Card/.test(name) ? 'GIFT CARDS' : '' });
}

/**
 * The bar of 76 leaves 3 above and below the centred picture of 70.
 */
const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    height: 76,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
  },
  picture: { width: 70, height: 70 },
  rounded: { borderRadius: 20 },
  texts: { flex: 1 },
  name: { fontSize: 16, fontWeight: 'bold', lineHeight: 19 },
  points: { fontSize: 14, fontWeight: 'bold', lineHeight: 21 },
  change: {
    paddingVertical: 15,
    color: Colors.gray,
    fontSize: 14,
    fontWeight: 'bold',
    textDecorationLine: 'underline',
  },
  disabled: { opacity: 0.4 },
});
