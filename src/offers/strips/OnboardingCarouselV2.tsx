import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import type { Offer } from '../../lib/records/OfferModel';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { Skeleton } from '../../ui/Skeleton';
import { Text } from '../../ui/Text';
import { AppIconCTA } from '../browsing/AppIconCTA';
import { openOffer } from '../openOffer';
import { InstallSlots } from './InstallSlots';
import { OnboardingOffers } from './OnboardingOffers';

export interface OnboardingCarouselProps {
  selection_key?: string;
  fill_location?: string;
  limit?: number;
  /** The points for the first, second and third app, under the keys 1, 2 and 3. */
  install_point_schedule?: Readonly<Record<string, number>>;
  testID?: string;
}

/** The first apps to install, and the installed apps below. */
export function OnboardingCarouselV2({
  install_point_schedule,
  limit = 16,
  testID = 'OnboardingCarouselV2',
  ...params
}: OnboardingCarouselProps) {
  const hasTitles = Lib.Feed.shouldDisplayOnboardingCarouselLabels();
  return (
    <OnboardingOffers
      {...params}
      limit={limit}
      isByPayout
      renderOffer={(offer) => <AppToInstall offer={offer} hasTitle={hasTitles} />}
      skeleton={<OffersSkeleton hasTitles={hasTitles} />}
      testID={testID}
    >
      <InstallSlots
        schedule={install_point_schedule}
        onPress={openOffer}
        testID="Onboarding Install Carousel"
      />
    </OnboardingOffers>
  );
}

function AppToInstall({ offer, hasTitle }: { offer: Offer; hasTitle: boolean }) {
  const open = () => openOffer(offer);
  return (
    <View style={styles.app}>
      <AppIconCTA offer={offer} tile_size={size} showPoints={false} onPress={open} />
      {hasTitle && (
        <View style={styles.titleContainer}>
          <Text style={styles.title} numberOfLines={2}>
            {offer.display_title}
          </Text>
        </View>
      )}
      <AwesomeButton
        text="Install"
        style={styles.button}
        containerStyle={styles.buttonContainer}
        textStyle={styles.label}
        onPress={open}
      />
    </View>
  );
}

const OffersSkeleton = ({ hasTitles }: { hasTitles: boolean }) => (
  <Skeleton style={styles.row}>
    {[1, 2, 3, 4].map((key) => (
      <View key={key} style={styles.app}>
        <View style={styles.icon} />
        {hasTitles && (
          <View style={styles.titleContainer}>
            <View style={styles.line} />
          </View>
        )}
        <View style={[styles.button, styles.emptyButton]} />
      </View>
    ))}
  </Skeleton>
);

const size = Dimensions.SCREEN_WIDTH / 3 - 15;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', overflow: 'hidden', paddingHorizontal: 5, paddingBottom: 15 },
  // At this width, a part of the next app is visible.
  app: { width: size - 5, alignItems: 'center' },
  icon: { width: size - 25, height: size - 25, marginVertical: 5, borderRadius: 10 },
  titleContainer: { height: 44, justifyContent: 'center' },
  title: { maxWidth: size - 10, fontSize: 14, lineHeight: 20, textAlign: 'center' },
  line: { width: size - 35, height: 14, borderRadius: 5 },
  button: { width: size - 20, height: 40 },
  buttonContainer: { marginTop: 5 },
  emptyButton: { marginTop: 5, marginBottom: 9, borderRadius: 8 },
  label: { color: 'white', fontSize: 14 },
});
