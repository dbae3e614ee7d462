import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import type { Offer } from '../../lib/records/OfferModel';
import { combinedPoints, formatNumber } from '../../lib/records/points';
import { FontAwesome } from '../../ui/icons/FontAwesome';
import { Text } from '../../ui/Text';

interface Props {
  offer: Offer;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The points that an offer can earn, or a lock while it can't be started. */
export const OfferPoints = ({ offer, style, textStyle }: Props) => (
  <View style={[styles.pill, { backgroundColor: Colors.getGold() }, style]}>
    {isCapped(offer) ? (
      <FontAwesome name="lock" size={20} color={Colors.brown} />
    ) : (
      <Text style={[styles.points, textStyle]} numberOfLines={1}>
        {formatNumber(combinedPoints(offer.point_potential))}
      </Text>
    )}
  </View>
);

/** Whether the daily limit of installs is reached, or an active bonus excludes the offer. */
function isCapped({ campaign_type }: Offer) {
  if (campaign_type === 'cpa') return Boolean(Lib.Bonus.active());
  return campaign_type === 'ongoing_usage' && Lib.Orbexa.Network.hasReachedRewardedInstallLimit();
}

const styles = StyleSheet.create({
  pill: {
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 20,
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.25)',
  },
  points: { color: Colors.brown, fontSize: 18, fontWeight: 'bold' },
});
