import { type ReactElement, type ReactNode, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import type { OfferModel } from '../../lib/records/OfferModel';
import { useSample } from '../../lib/rendering/useSample';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { useServerData } from '../../lib/server/useServerData';
import { Button } from '../../ui/Button';
import { Dimensions } from '../../ui/Dimensions';
import { Row } from '../../ui/Row';
import { Text } from '../../ui/Text';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'onboarding offers': OfferModel[];
  }
}

interface Props {
  limit: number;
  /** The step of the onboarding for which the offer network selects offers. */
  selection_key?: string;
  fill_location?: string;
  /** Sorts the offers by payout, highest first. */
  isByPayout?: boolean;
  renderOffer: (offer: OfferModel) => ReactElement;
  /** Shown while the offers load. */
  skeleton: ReactElement;
  /** Shown below the offers. */
  children?: ReactNode;
  testID?: string;
}

/** The offers of a new member's first step, side by side. */
export function OnboardingOffers({
  limit,
  selection_key = '',
  fill_location = 'onboarding_carousel_main',
  isByPayout = false,
  renderOffer,
  skeleton,
  children,
  testID,
}: Props) {
  const list = useRef<FlatList<OfferModel>>(null);
  const params = { selection_key, fill_location, limit };
  const { data, hasFailed, refresh, isRefreshing } = useServerData(
    ['onboarding offers', params],
    () => Lib.Orbexa.Offer.list(params),
    {
      refreshOn: [
        'advertising_id.changed',
        'Orbexa.install_created',
        'Orbexa.Offer.blacklisted',
        'Pusher.new_installed_app',
        'Pusher.installed_app_confirmed',
        'Pusher.orbexa_challenge_completed',
      ],
    },
  );
  useTrigger('onboarding_feed_focused', () =>
    list.current?.scrollToOffset({ offset: 0, animated: false }),
  );
  const offers = useSample(data, limit);

  if (!Lib.AdTracking.adId()) {
    return (
      <View style={styles.ad}>
        <Lib.AdIdAd width={Dimensions.SCREEN_WIDTH - 60} />
      </View>
    );
  }
  return (
    <View style={styles.column} testID={testID}>
      {offers?.length ? (
        <FlatList
          ref={list}
          horizontal
          data={isByPayout ? byPayout(offers) : offers}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <View testID={`Offer ${item.id}`}>
              <Row item={item} renderItem={renderOffer} />
            </View>
          )}
          initialNumToRender={4}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.offers}
          testID="Onboarding Carousel"
        />
      ) : offers ? (
        <View style={styles.note}>
          <Text style={styles.title}>No more apps available today.</Text>
          <Text style={styles.text}>
            You have reached your daily install limit (5), more available tomorrow.
          </Text>
        </View>
      ) : hasFailed && !isRefreshing ? (
        <View style={styles.note}>
          <Text style={styles.title}>The apps did not load.</Text>
          <Button text="Try Again" buttonType="blue" size="small" onPress={refresh} />
        </View>
      ) : (
        skeleton
      )}
      {children}
    </View>
  );
}

const byPayout = (offers: readonly OfferModel[]) =>
  [...offers].sort((a, b) => Number(b.payout) - Number(a.payout));

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch' },
  ad: { alignItems: 'center', marginBottom: 25 },
  offers: { paddingHorizontal: 5, paddingBottom: 15 },
  note: { alignItems: 'center', paddingVertical: 30, paddingHorizontal: 25 },
  title: { color: Colors.navyBlue, fontSize: 20, lineHeight: 26, textAlign: 'center' },
  text: {
    marginTop: 8,
    color: Colors.gray6,
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
  },
});
