/*
 * Renders a promo tile whose content follows the member's progress. With two used apps, the button
 * opens the sticker form; before that, up to six offers and a link to more apps take its place.
 * Nothing is stored here: the checkpoints are read while rendering, so the tile changes only with
 * a new render.
 */
import { StyleSheet } from 'react-native';
import { Lib } from '../../lib/Lib';
import { mayOrderSticker } from '../../rewards/redemption/orderSticker';
import { Button } from '../../ui/Button';
import { Image } from '../../ui/Image';
import { Offers } from './HomeFeedNewApps';
import { LegacyTile } from './LegacyTile';

/** Offers a free sticker by mail to members who have used two apps. */
export function HomeFeedStickerPromo2() {
  // All three conditions must hold. An ordered sticker or a refusal by mayOrderSticker() hides the
  // whole tile, not just its button.
  const isShown =
    Lib.CheckPoints.has_used_apps() && !Lib.CheckPoints.has_ordered_sticker() && mayOrderSticker();
  // This doesn't affect whether the tile shows, only which content it gets.
  const isEarned = Lib.CheckPoints.has_used_2_apps();
  return (
    <LegacyTile
      tag="FREE STICKER"
      isShown={isShown}
      picture={
        <Image
          source={{ uri: Lib.Program.s3_image('sticker-env', 'png') }}
          resizeMode="contain"
          style={styles.sticker}
        />
      }
      title="Get a Free Sticker!"
      text="After you try your second game."
      isCentered
    >
      {isEarned ? (
        <Button
          text="Order Sticker NOW!"
          bubble="FREE"
          buttonType="green"
          onPress={() => Lib.Router.goto('sticker_form', { min_day: 0 })}
        />
      ) : (
        <>
          <Offers limit={6} />
          <Button
            text="View More Gams"
            buttonType="blue"
            onPress={() => Lib.Router.goto('more_apps', { source: 'home_feed_sticker_promo_2' })}
          />
        </>
      )}
    </LegacyTile>
  );
}

const styles = StyleSheet.create({
  sticker: { width: 200, height: 100, alignSelf: 'center', marginBottom: 10 },
});
