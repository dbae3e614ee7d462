import { StyleSheet, View } from 'react-native';
import type { Offer } from '../../lib/records/OfferModel';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import { DevOptionsButton } from '../browsing/DevOptionsButton';
import { InstallButton } from '../store/InstallButton';

/** The height of the picture, plus the button and its notes below. */
export const cardHeight = (width: number) => width / 2 + 160;

/** An offer with its picture, its name and the install button. */
export const OfferCard = ({ offer, width }: { offer: Offer; width: number }) => (
  <>
    <View style={[styles.picture, { height: width / 2 }]} testID="AdCreative">
      <Image source={{ uri: offer.image ?? '' }} style={styles.artwork} />
      <Image
        source={{ uri: offer.icon ?? '' }}
        style={{ width: width / 4, height: width / 4 }}
        imageStyle={{ borderRadius: width / 20 }}
      />
      <Text style={styles.title} numberOfLines={3} adjustsFontSizeToFit>
        {offer.display_title?.toUpperCase()}
      </Text>
      <DevOptionsButton offer={offer} />
    </View>
    <View style={styles.button}>
      <InstallButton offer={offer} canInstall={false} />
    </View>
  </>
);

const styles = StyleSheet.create({
  picture: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 20,
    paddingHorizontal: 20,
    backgroundColor: 'black',
  },
  artwork: { ...StyleSheet.absoluteFill, opacity: 0.35 },
  title: { flex: 1, color: 'white', fontSize: 24, lineHeight: 30, fontWeight: 'bold' },
  button: { flex: 1, justifyContent: 'center', paddingHorizontal: 12 },
});
