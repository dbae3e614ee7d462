import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { offerwallFlag } from '../../lib/edition/offerwallFlag';
import { Lib } from '../../lib/Lib';
import { formatNumber } from '../../lib/records/points';
import { Button } from '../../ui/Button';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import { Unavailable } from '../../ui/Unavailable';
import { AdIdPage } from '../tracking/AdIdPage';
import { OfferwallNotes } from './OfferwallNotes';
import { offerwallPicture, openOfferwall, useOfferwall } from './useOfferwall';

/** Leads to the offerwall, and shows the points earned there. */
export function ExtendedPlay() {
  const flag = offerwallFlag();
  const { data } = useOfferwall(flag !== 'hidden');
  if (flag !== 'visible') return <Unavailable reason="disabled" />;
  if (Lib.Build.isIOS()) return <Unavailable reason="device" />;
  if (!Lib.AdTracking.adId()) return <AdIdPage />;
  const note = [styles.note, { color: Theme.text('disclaimer') }];
  return (
    <View style={styles.screen}>
      <Page style={styles.page}>
        <Image source={{ uri: offerwallPicture() }} style={styles.picture} />
        <Text style={note}>* Points may take up to 15 minutes to reflect in app</Text>
        <Button
          text="Check Out Extended Play Apps"
          buttonType="blue"
          style={styles.button}
          onPress={openOfferwall}
        />
        <OfferwallNotes statement={data} style={note} />
      </Page>
      <EPPointsBubble pointsTotal={data?.reward ?? 0} />
    </View>
  );
}

/** A bubble with the earned points, fixed in its corner while the page scrolls. */
const EPPointsBubble = ({ pointsTotal }: { pointsTotal: number }) => (
  <Pressable
    role="button"
    aria-label={`${pointsTotal} Extended Play points`}
    style={styles.bubble}
    onPress={() => showPoints(pointsTotal)}
  >
    <Text style={styles.points} numberOfLines={1} adjustsFontSizeToFit>
      {formatNumber(pointsTotal)}
    </Text>
  </Pressable>
);

function showPoints(points: number) {
  const { alert } = Lib.Modals;
  if (points) {
    const total = `${formatNumber(points)} total Extended Play points earned 🎉.`;
    alert(`${total} Points may take up to 15 minutes to reflect in the app.`, 'Extended Play');
  } else {
    alert(
      "Looks like you haven't earned any Extended Play points yet, download and play now!",
      'What?!',
    );
  }
}

const { SCREEN_WIDTH: width } = Dimensions;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { paddingTop: 0 },
  picture: { width, height: 0.6 * width },
  button: { width: width - 40 },
  note: { margin: 10, fontSize: 12, textAlign: 'center' },
  bubble: {
    position: 'absolute',
    right: 20,
    bottom: 20,
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fed563',
    borderRadius: 25,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.35)',
  },
  points: { color: Colors.darkGray, fontWeight: 'bold' },
});
