import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import type { Offer } from '../../lib/OfferModel';
import { Image } from '../../ui/Image';

/** Reports that an offer was shown, to the offer network and to its advertiser. */
export function ImpressionPixel({ offer }: { offer: Offer }) {
  const [address, setAddress] = useState<string>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each time it shows
  useEffect(() => {
    Lib.Orbexa.Offer.trackImpression(offer);
    if (!offer.tracking_pixel) return;
    // The advertiser's picture lies behind redirects that not every phone's pictures follow.
    fetch(offer.tracking_pixel).then(
      ({ status, url }) => status === 200 && setAddress(url),
      () => {},
    );
  }, []);

  return (
    <View style={styles.place}>
      {address && <Image source={{ uri: address }} style={styles.pixel} />}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  pixel: { width: 1, height: 1 },
});
