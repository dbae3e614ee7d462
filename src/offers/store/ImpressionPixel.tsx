import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import type { Offer } from '../../lib/records/OfferModel';
import { refuseFiles, secured } from '../../platform/webAddress';
import { Image } from '../../ui/Image';

/** Reports to the offer network and to the advertiser that an offer was shown. */
export function ImpressionPixel({ offer }: { offer: Offer }) {
  const [address, setAddress] = useState<string>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, on mount
  useEffect(() => {
    Lib.Orbexa.Offer.trackImpression(offer);
    if (offer.tracking_pixel) findPicture(secured(offer.tracking_pixel)).then(setAddress);
  }, []);

  return (
    <View style={styles.container}>
      {address && <Image source={{ uri: address }} style={styles.pixel} />}
    </View>
  );
}

/** Follows the redirects to the advertiser's picture, because images don't follow them on every phone. */
async function findPicture(address: string) {
  const request = new AbortController();
  try {
    refuseFiles(address);
    const { status, url } = await fetch(address, { signal: request.signal });
    return status === 200 ? url : undefined;
  } catch {
    return undefined;
  } finally {
    // Stops the download: only the address is needed here.
    request.abort();
  }
}

const styles = StyleSheet.create({
  container: { position: 'absolute' },
  pixel: { width: 1, height: 1 },
});
