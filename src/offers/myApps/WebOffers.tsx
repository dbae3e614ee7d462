import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { OfferModel } from '../../lib/records/OfferModel';
import { combinedPoints } from '../../lib/records/points';
import { useServerData } from '../../lib/server/useServerData';
import { Button } from '../../ui/Button';
import { Empty } from '../../ui/Empty';
import { Image } from '../../ui/Image';
import { List } from '../../ui/List';
import { Skeleton } from '../../ui/Skeleton';
import { Text } from '../../ui/Text';
import { ImpressionPixel } from '../store/ImpressionPixel';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'web offers': OfferModel[];
  }
}

/** Offers that are completed on a web page. */
export const WebOffers = () => (
  <List
    list={useServerData(['web offers'], load)}
    header={
      <Text style={[styles.note, { color: Theme.text('sub') }]}>
        Sponsor approval varies per offer. Make sure you complete the tasks requested. Most sponsors
        require unique new email addresses.
      </Text>
    }
    renderRow={(offer) => <WebOffer offer={offer} />}
    skeleton={<Loading />}
    empty={<Empty icon="pika|star" message="Limited offer availability due to supply." />}
  />
);

async function load() {
  // A random number, so that the response isn't shared with other requests.
  const body = await Lib.Orbexa.Offer.index({ campaign_type: 'web', cb: Math.random() });
  return body?.result;
}

const Loading = () => (
  <Skeleton>
    <View style={styles.placeholder} />
    <View style={styles.placeholder} />
  </Skeleton>
);

const WebOffer = ({ offer }: { offer: OfferModel }) => (
  <View style={styles.card}>
    <Image source={{ uri: offer.icon ?? '' }} resizeMode="contain" style={styles.picture} />
    <Text style={styles.title}>{offer.display_title}</Text>
    <Text style={styles.text}>{offer.display_description}</Text>
    <Button
      text={offer.call_to_action ?? 'Try it now'}
      buttonType="green"
      points={combinedPoints(offer.point_potential)}
      style={styles.button}
      onPress={() => open(offer)}
    />
    <ImpressionPixel offer={offer} />
  </View>
);

function open(offer: OfferModel) {
  const { click_url, display_title } = offer;
  if (!/^https?:\/\//.test(click_url ?? '')) return;
  Lib.Orbexa.Offer.trackClick(offer, { success: 't' });
  Lib.Router.goto('webview', { url: click_url, title: display_title, noAd: true, points: 0 });
}

const styles = StyleSheet.create({
  note: {
    padding: 15,
    fontSize: 12,
    lineHeight: 17,
    textAlign: 'center',
  },
  card: {
    alignItems: 'center',
    marginBottom: 15,
    padding: 20,
    backgroundColor: 'white',
    borderRadius: 10,
  },
  placeholder: { height: 270, marginBottom: 15, borderRadius: 10 },
  picture: { width: 250, height: 100 },
  title: {
    marginTop: 12,
    color: Colors.darkBlue,
    fontSize: 20,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  text: { marginTop: 4, color: Colors.charcoal, fontSize: 14, lineHeight: 20, textAlign: 'center' },
  button: { width: 260, marginTop: 15 },
});
