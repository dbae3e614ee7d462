import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import type { Offer } from '../../lib/records/OfferModel';
import { refuseFiles, secured } from '../../platform/webAddress';
import { Image } from '../../ui/Image';

/** Reports that an offer was shown, to the offer network and to its advertiser. */
export function ImpressionPixel({ offer }: { offer: Offer }) {
  const [address, setAddress] = useState<string>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each time it shows
  useEffect(() => {
    Lib.Orbexa.Offer.trackImpression(offer);
    if (offer.tracking_pixel) findPicture(secured(offer.tracking_pixel)).then(setAddress);
  }, []);

  return (
    <View style={styles.place}>
      {address && <Image source={{ uri: address }} style={styles.pixel} />}
    </View>
  );
}

/** The advertiser's picture lies behind redirects that not every phone's pictures follow. */
async function findPicture(address: string) {
  const request = new AbortController();
  try {
    refuseFiles(address);
    const { status, url } = await fetch(address, { signal: request.signal });
    return status === 200 ? url : undefined;
  } catch {
    return undefined;
  } finally {
    // What lies there may be large, and is not needed twice.
    request.abort();
  }
}

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  pixel: { width: 1, height: 1 },
});
