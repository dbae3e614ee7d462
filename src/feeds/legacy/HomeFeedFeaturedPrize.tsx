/*
 * Shows one prize from useSpecials with a button to its contest screen. The outer component checks
 * the edition, the inner one loads the list and stays empty until there is a prize.
 */
import { StyleSheet } from 'react-native';
import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { useSpecials } from '../../rewards/catalogue/useSpecials';
import { Button } from '../../ui/Button';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { HomeFeedEmptyTile } from '../../ui/tiles/HomeFeedEmptyTile';
import { LegacyTile } from './LegacyTile';

/** The first of the special drawings, which only one edition has. */
export function HomeFeedFeaturedPrize() {
  // The check stands outside FirstSpecial because a hook can't be called conditionally. This way,
  // useSpecials runs only where the tile can appear.
  const isShown = Lib.Program.is('track-perks') && !Lib.Feature.iosPrerelease();
  return isShown ? <FirstSpecial /> : <HomeFeedEmptyTile />;
}

function FirstSpecial() {
  // Both a list that is still undefined and an empty one leave prize undefined, which gives the
  // empty tile.
  const { data: [prize] = [] } = useSpecials();
  if (!prize) return <HomeFeedEmptyTile />;
  return (
    <LegacyTile tag="FEATURED PRIZE">
      <Image
        source={{ uri: Lib.Contests.getContestPrizeImageUrl(prize) }}
        resizeMode="contain"
        style={styles.picture}
      />
      <Button
        text="Check it out"
        buttonType="blue"
        points={toPoints(prize.entry_points)}
        onPress={() => Lib.Router.goto('contest_prize', { prize })}
      />
    </LegacyTile>
  );
}

/**
 * On a screen 400 wide the picture is 380 by 190.
 */
const width = Dimensions.SCREEN_WIDTH - 20;

const styles = StyleSheet.create({
  // The picture covers the padding of the frame.
  picture: { width, height: width / 2, marginHorizontal: -15 },
});
