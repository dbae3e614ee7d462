import { StyleSheet, View } from 'react-native';
import type { Offer } from '../../lib/records/OfferModel';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { Skeleton } from '../../ui/Skeleton';
import { AppFillImageCTA } from '../browsing/AppFillImageCTA';
import { openOffer } from '../openOffer';
import { InstallSlots } from './InstallSlots';
import type { OnboardingCarouselProps } from './OnboardingCarouselV2';
import { OnboardingOffers } from './OnboardingOffers';

interface Props extends OnboardingCarouselProps {
  /** The width of a card plus its margin of 25 points. */
  fill_image_width?: number;
}

const open = (offer: Offer) => openOffer(offer, 'fill_image');

/** The first apps to install, as tall pictures, and the installed apps below. */
export const OnboardingCarouselV3 = ({
  install_point_schedule,
  limit = 16,
  fill_image_width = Dimensions.SCREEN_WIDTH / 2.4,
  testID = 'OnboardingCarouselV3',
  ...params
}: Props) => (
  <OnboardingOffers
    {...params}
    limit={limit}
    isByPayout
    renderOffer={(offer) => (
      <View style={styles.app}>
        <AppFillImageCTA offer={offer} width={fill_image_width} onPress={() => open(offer)} />
        <AwesomeButton
          text="INSTALL"
          style={{ width: fill_image_width - 25, height: 40 }}
          containerStyle={styles.buttonContainer}
          onPress={() => open(offer)}
        />
      </View>
    )}
    skeleton={<OffersSkeleton width={fill_image_width - 25} />}
    testID={testID}
  >
    <InstallSlots
      schedule={install_point_schedule}
      onPress={open}
      testID="Onboarding Install Carousel 2"
    />
  </OnboardingOffers>
);

const OffersSkeleton = ({ width }: { width: number }) => (
  <Skeleton style={styles.row}>
    {[1, 2, 3].map((key) => (
      <View key={key} style={styles.app}>
        <View style={[styles.card, { width, height: width * 1.6 }]} />
        <View style={[styles.button, { width }]} />
      </View>
    ))}
  </Skeleton>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', overflow: 'hidden', paddingHorizontal: 5, paddingBottom: 15 },
  app: { marginTop: 5, marginHorizontal: 8 },
  card: { marginBottom: 10, borderRadius: 15 },
  button: { height: 40, marginTop: 3, marginBottom: 9, borderRadius: 8 },
  buttonContainer: { marginTop: 3 },
});
