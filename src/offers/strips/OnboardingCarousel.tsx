import { StyleSheet, View } from 'react-native';
import { Dimensions } from '../../ui/Dimensions';
import { Skeleton } from '../../ui/Skeleton';
import { AppIconCTA } from '../browsing/AppIconCTA';
import { openOffer } from '../openOffer';
import { OnboardingOffers } from './OnboardingOffers';

interface Props {
  selection_key?: string;
  fill_location?: string;
  limit?: number;
}

const size = Dimensions.SCREEN_WIDTH / 4;

/** The first apps to install, as icons. Used by the older feeds. */
export const OnboardingCarousel = ({ limit = 8, ...params }: Props) => (
  <OnboardingOffers
    {...params}
    limit={limit}
    renderOffer={(offer) => (
      <AppIconCTA
        offer={offer}
        tile_size={size}
        showPoints={false}
        onPress={() => openOffer(offer)}
      />
    )}
    skeleton={
      <Skeleton style={styles.row}>
        {[1, 2, 3, 4, 5].map((key) => (
          <View key={key} style={styles.icon} />
        ))}
      </Skeleton>
    }
  />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', overflow: 'hidden', paddingHorizontal: 5, paddingBottom: 15 },
  icon: {
    width: size - 25,
    height: size - 25,
    marginVertical: 5,
    marginHorizontal: 15,
    borderRadius: 10,
  },
});
