import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { offerwallFlag } from '../lib/edition/offerwallFlag';
import { Lib } from '../lib/Lib';
import { OfferwallNotes } from '../partners/offerwall/OfferwallNotes';
import { offerwallPicture, openOfferwall, useOfferwall } from '../partners/offerwall/useOfferwall';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { Image } from '../ui/Image';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { PlainTile } from '../ui/tiles/PlainTile';

/** Opens a partner's offer wall, whose apps pay without a daily limit. */
export function ExtendedPlayTile() {
  const isHidden = offerwallFlag() === 'hidden';
  if (Lib.Build.isIOS() || isHidden) return <HomeFeedEmptyTile />;
  return <Offerwall />;
}

function Offerwall() {
  const isSignedIn = !Lib.Member.anonymous();
  useEffect(() => {
    if (isSignedIn) Lib.Adjoe.sendEvent('teaser_shown');
  }, [isSignedIn]);
  const { data } = useOfferwall(true);
  return (
    <PlainTile
      icon="d20"
      title="Extended Play"
      subtitle="No daily point caps for these amazing offers. Download now and play to your heart's content 💖"
      testID="ExtendedPlayTileView"
    >
      {data?.canShow === false ? (
        <AwesomeButton
          theme="placeholder"
          text="Currently Unavailable"
          textShadow={false}
          disabled
          style={styles.button}
        />
      ) : (
        <>
          <View style={styles.rule} />
          <View style={styles.frame}>
            <Image source={{ uri: offerwallPicture() }} style={styles.picture} />
          </View>
          <AwesomeButton
            text="Check Out Extended Play Apps"
            style={styles.button}
            onPress={openOfferwall}
          />
        </>
      )}
      <OfferwallNotes statement={data} style={[styles.note, { color: Theme.text('disclaimer') }]} />
    </PlainTile>
  );
}

const styles = StyleSheet.create({
  button: { width: Dimensions.SCREEN_WIDTH - 80 },
  rule: {
    width: Dimensions.SCREEN_WIDTH - 50,
    height: StyleSheet.hairlineWidth,
    marginBottom: 15,
    backgroundColor: Colors.mediumGray,
  },
  frame: {
    width: Dimensions.SCREEN_WIDTH - 50,
    height: 200,
    marginBottom: 10,
    borderWidth: 3,
    borderColor: Colors.gold,
  },
  picture: { flex: 1 },
  note: { marginTop: 8, fontSize: 12, textAlign: 'center' },
});
