import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../../account/Theme';
import { handles } from '../../../lib/handles';
import { Lib } from '../../../lib/Lib';
import type { Offer, OfferModel } from '../../../lib/records/OfferModel';
import { useServerData } from '../../../lib/server/useServerData';
import { AppGrid, AppGridSkeleton } from '../../../offers/browsing/AppGrid';
import { DidNotLoad } from '../../../ui/DidNotLoad';
import { Text } from '../../../ui/Text';
import { Onboarding2Footer } from './Onboarding2Footer';

declare module '../../../lib/server/useServerData' {
  interface ServerData {
    'second onboarding offers': OfferModel[];
  }
}

/** The steps in which the member plays. Their own apps come first, then the offers. */
export function Onboarding2Offers() {
  const [opened, setOpened] = useState<Offer>();
  const { data, hasFailed, refresh, isRefreshing } = useServerData(
    ['second onboarding offers'],
    () => Lib.Orbexa.Offer.list({ limit: 20 }),
    { refreshOn: ['advertising_id.changed', 'Orbexa.Offer.blacklisted'] },
  );

  if (!Lib.AdTracking.adId()) {
    return (
      <>
        <Text style={[styles.text, { color: Theme.text() }]}>
          You need to turn on ad tracking in order to use new apps for points and rewards.
        </Text>
        <Lib.TurnOnAdTracking />
      </>
    );
  }
  const mine = Lib.Orbexa.Network.installedApps.flatMap(({ offer }) => offer ?? []);
  if (!data && !mine.length) {
    return hasFailed && !isRefreshing ? (
      <DidNotLoad what="The games" onRetry={refresh} />
    ) : (
      <View style={styles.grid}>
        <AppGridSkeleton rows={4} showPoints={false} />
      </View>
    );
  }
  const show = (offer?: Offer) => {
    handles.onboarding?.scrollToTop(false);
    setOpened(offer);
  };
  if (opened) {
    return (
      <>
        <Lib.Orbexa.OfferView offer={opened} />
        <Onboarding2Footer onBack={() => show()} />
      </>
    );
  }
  const others = data?.filter(({ id }) => !mine.some((offer) => offer.id === id)) ?? [];
  return (
    <View style={styles.grid}>
      <AppGrid
        offers={[...mine, ...others]}
        showPoints={false}
        showUsage
        name="Offer"
        onPress={show}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  text: { margin: 30, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  grid: { alignSelf: 'stretch', marginTop: 20, paddingHorizontal: 15 },
});
