import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Debug } from '../../lib/Debug';
import { Lib } from '../../lib/Lib';
import { FeaturedRedemption } from '../../rewards/drawings/FeaturedRedemption';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Page } from '../../ui/Page';
import { RoomHeader } from '../../ui/RoomHeader';
import { Text } from '../../ui/Text';
import { NativeAd } from './NativeAd';

/** Shows every kind of ad, for ad testers. */
export const TestAds = () => (
  <Page solid>
    <RoomHeader title="TEST ADS" />
    <Heading text="IronSource" />
    <AwesomeButton text="Show Interstitial" onPress={() => show('test-interstitial')} />
    <AwesomeButton text="Show Video" onPress={() => show('test-video')} />
    <Heading text="Test Waterfall" />
    <FeaturedRedemption testMode />
    <View style={styles.box}>
      <NativeAd noReward />
    </View>
  </Page>
);

const Heading = ({ text }: { text: string }) => (
  <Text role="heading" style={[styles.heading, { color: Theme.text() }]}>
    {text}
  </Text>
);

function show(placement: string) {
  const log = (what: string) => () => Debug.log('dev_tools:ad_tests', `AdMediator ${what}`);
  Lib.AdMediator.show(placement, {
    onShow: log('SHOW'),
    onError: log('ERROR'),
    onClose: log('complete'),
  });
}

const styles = StyleSheet.create({
  heading: {
    alignSelf: 'stretch',
    margin: 20,
    paddingBottom: 5,
    borderBottomWidth: 1,
    borderColor: Colors.mediumGray,
    fontSize: 20,
  },
  box: { marginTop: 30, borderWidth: 1, borderColor: Colors.mediumGray },
});
