import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { Offer } from '../../lib/records/OfferModel';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import { OfferPoints } from './OfferPoints';

/** The featured offer, as a large card. */
export function FeaturedAppHeader({ featuredOffer }: { featuredOffer: Offer }) {
  const open = () => {
    Lib.Event.track('featured_orbexa_app_selected');
    Lib.Router.goto('offer_detail', { offer: featuredOffer });
  };
  return (
    <View style={styles.container}>
      <OfferPoints offer={featuredOffer} style={styles.points} />
      <View style={[styles.card, Theme.shadow()]}>
        <Image
          source={{ uri: featuredOffer.icon ?? '' }}
          style={styles.icon}
          imageStyle={styles.rounded}
          resizeMode="contain"
        />
        <View style={styles.column}>
          <Text style={[styles.featured, { color: Theme.gold(true) }]}>FEATURED!</Text>
          <Text style={styles.title} numberOfLines={2}>
            {featuredOffer.display_title}
          </Text>
          <AwesomeButton text="Try Now" theme="primary" style={styles.button} onPress={open} />
        </View>
      </View>
    </View>
  );
}

const width = Dimensions.SCREEN_WIDTH - 30;
const iconSize = Dimensions.SCREEN_WIDTH / 4 + 15;

const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  points: { zIndex: 1, minWidth: 100, height: 40, marginBottom: -20 },
  card: {
    width,
    height: 170,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 15,
    backgroundColor: Colors.offWhite,
    borderRadius: 15,
  },
  icon: {
    width: iconSize,
    height: iconSize,
    backgroundColor: Colors.loadingGray,
    borderRadius: 15,
  },
  rounded: { borderRadius: 15 },
  column: { flex: 1, alignItems: 'center', marginLeft: 15 },
  featured: { fontSize: 18, fontWeight: 'bold' },
  title: { fontSize: 20, lineHeight: 25, fontWeight: 'bold', textAlign: 'center' },
  button: { width: width - iconSize - 45, height: 40 },
});
