import { StyleSheet } from 'react-native';
import { Lib } from '../lib/Lib';
import { toPoints } from '../lib/records/points';
import { useSpecials } from '../rewards/catalogue/useSpecials';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { Image } from '../ui/Image';
import { SVG } from '../ui/icons/SVG';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { PlainTile } from '../ui/tiles/PlainTile';

/** Shows the first special drawing. Only one edition has this tile. */
export const FeaturedPrizeTile = () =>
  Lib.Program.is('track-perks') && !Lib.Feature.iosPrerelease() ? (
    <FirstSpecial />
  ) : (
    <HomeFeedEmptyTile />
  );

function FirstSpecial() {
  const { data: [prize] = [] } = useSpecials();
  if (!prize) return <HomeFeedEmptyTile />;
  return (
    <PlainTile
      icon={<SVG name="raffle_ticket" height={80} width={90} style={styles.ticket} />}
      title="Featured Prize"
      subtitle="Enter for a chance to win."
      testID="FeaturedPrizeTileView"
    >
      <Image
        source={{ uri: Lib.Contests.getContestPrizeImageUrl(prize) }}
        resizeMode="contain"
        style={styles.picture}
      />
      <AwesomeButton
        text="Check it out"
        points={toPoints(prize.entry_points)}
        style={{ width: Dimensions.SCREEN_WIDTH - 80 }}
        onPress={() => Lib.Router.goto('contest_prize', { prize })}
      />
    </PlainTile>
  );
}

const width = Dimensions.SCREEN_WIDTH - 20;

const styles = StyleSheet.create({
  ticket: { transform: [{ rotate: '-15deg' }] },
  picture: { width, height: width / 2 },
});
