import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { contentWidth, LegacyTile } from '../../feeds/legacy/LegacyTile';
import { offerwallFlag } from '../../lib/edition/offerwallFlag';
import { Lib } from '../../lib/Lib';
import { Button } from '../../ui/Button';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import { HomeFeedTileStyles } from '../../ui/tiles/HomeFeedTile';
import { OfferwallNotes } from './OfferwallNotes';
import { offerwallPicture, openOfferwall, useOfferwall } from './useOfferwall';

/** A tile that leads to the offerwall, whose apps pay without a daily limit. */
export function AdjoeTile() {
  const isHidden = offerwallFlag() === 'hidden';
  const isShown = !isHidden && !Lib.Build.isIOS() && Lib.CheckPoints.phase2Enabled();
  const { data } = useOfferwall(isShown);
  return (
    <LegacyTile
      tag="NO CAPS"
      isShown={isShown}
      title="Extended Play"
      text="No daily point caps for these amazing offers. Download now and play to your heart's content 💖"
      testID="AdjoeTile"
    >
      {data?.canShow === false ? (
        <View style={styles.unavailable}>
          <Text style={styles.notice}>Extended Play apps currently unavailable</Text>
        </View>
      ) : (
        <>
          <View style={styles.frame}>
            <Image source={{ uri: offerwallPicture() }} style={styles.picture} />
          </View>
          <Button text="Check Out Extended Play Apps" buttonType="blue" onPress={openOfferwall} />
        </>
      )}
      <OfferwallNotes statement={data} style={HomeFeedTileStyles.disclaimer} />
    </LegacyTile>
  );
}

const styles = StyleSheet.create({
  unavailable: {
    height: 250,
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: 10,
    padding: 20,
    backgroundColor: Colors.lightGray2,
  },
  notice: { fontSize: 18, lineHeight: 24, textAlign: 'center' },
  frame: {
    width: contentWidth,
    height: 200,
    marginVertical: 10,
    borderWidth: 3,
    borderColor: Colors.gold,
  },
  picture: { flex: 1 },
});
