/*
 * Offers up to six apps and a button to the full list once the member's tile step is new_apps. The
 * grid is exported as Offers for HomeFeedFirstGame, so a change to it affects both tiles. Its
 * tiles are a third of the screen less 30: on a width of 390 each is 100.
 */
import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { OfferGrid } from '../../offers/browsing/OfferGrid';
import { Button } from '../../ui/Button';
import { Dimensions } from '../../ui/Dimensions';
import { contentWidth, LegacyTile } from './LegacyTile';

/** Apps to install, for experienced members. */
export function HomeFeedNewApps() {
  // A member is at one step at a time, so this tile replaces the one for the first game.
  const isShown = Lib.CheckPoints.orbexaTileStep() === 'new_apps';
  return (
    <LegacyTile
      tag="NEW APPS"
      isShown={isShown}
      title="Try New Apps each day"
      text="Install up to 5 new apps each day & then use them for at least 3 days"
    >
      <Offers limit={6} />
      <Button
        text="Check out New Apps"
        buttonType="blue"
        onPress={() => Lib.Router.goto('more_apps', { source: 'home_feed_new_apps' })}
      />
    </LegacyTile>
  );
}

/** Apps to install in the style of the older tiles. */
export const Offers = ({ limit }: { limit: number }) => (
  <View style={styles.offers}>
    <OfferGrid limit={limit} tile_size={Dimensions.SCREEN_WIDTH / 3 - 30} width={contentWidth} />
  </View>
);

const styles = StyleSheet.create({ offers: { marginTop: 15 } });
