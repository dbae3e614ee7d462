import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { SVG } from '../../ui/icons/SVG';
import { Text } from '../../ui/Text';
import { CardTile } from '../../ui/tiles/CardTile';
import { HomeFeedEmptyTile } from '../../ui/tiles/HomeFeedEmptyTile';
import { EliteOffer } from './EliteOffer';

/** Offers a second reward for a purchase in one of the member's apps. */
export function OnboardingEliteTile() {
  const feature = Lib.Member.feature('onboarding_elite');
  if (!feature?.available) return <HomeFeedEmptyTile />;
  if (isRecord(feature.data) && feature.data.elite) return <BonusUnlocked />;

  const learnMore = () => {
    Lib.Event.track('onboarding_elite_tile_pressed');
    Lib.Router.goto('elite_details', { source: 'onboarding_elite_tile' });
  };
  return (
    <CardTile
      icon="star_cluster"
      iconSize={140}
      style={styles.card}
      testID="OnboardingEliteTileView"
    >
      <EliteOffer mark="*" />
      <AwesomeButton text="Learn More*" onPress={learnMore} />
      {Lib.Member.isDeveloper() && (
        <Text style={styles.link} onPress={() => Lib.Member.devJoinElite()}>
          [DEV] Join Elite
        </Text>
      )}
    </CardTile>
  );
}

const BonusUnlocked = () => (
  <CardTile style={[styles.card, styles.unlocked]} testID="OnboardingEliteTileView">
    <SVG name="star" size={40} />
    <View style={styles.lines}>
      <Text style={styles.title}>45k Purchase Bonus Unlocked!</Text>
      <Text>That's enough for a second $5 gift card!</Text>
    </View>
  </CardTile>
);

const styles = StyleSheet.create({
  card: { backgroundColor: Colors.paleYellow },
  link: { color: Colors.darkened(Colors.blue), fontSize: 12 },
  unlocked: { flexDirection: 'row', columnGap: 12, paddingTop: 20 },
  lines: { flexShrink: 1 },
  title: { fontSize: 18, lineHeight: 24, fontWeight: 'bold' },
});
