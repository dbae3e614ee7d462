import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Assets } from '../account/Assets';
import { getInstalledApps } from '../app/state/selectors';
import { Lib } from '../lib/Lib';
import { OfferGrid } from '../offers/browsing/OfferGrid';
import { MyDownloadedApps } from '../offers/myApps/MyDownloadedApps';
import { isPromoMet, promoApps } from '../offers/myApps/promoApps';
import { Button } from '../ui/Button';
import { Dimensions } from '../ui/Dimensions';
import { Image } from '../ui/Image';
import { StepProgress } from '../ui/StepProgress';
import { Text } from '../ui/Text';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { HomeFeedTile, HomeFeedTileStyles } from '../ui/tiles/HomeFeedTile';

const steps = Array.from({ length: 5 }, () => ({}));

/** Shows the progress towards the first gift card: five apps, each used on two days. */
export function HomeFeedGiftCard() {
  const apps = promoApps(useSelector(getInstalledApps));
  const { CheckPoints, Router } = Lib;
  if (CheckPoints.orbexaTileStep() !== 'gift_card_promo') return <HomeFeedEmptyTile />;

  const hasFive = apps.length >= steps.length;
  return (
    <HomeFeedTile tag="FREE $5 GIFTCARD" testID="GiftCardPromoTile">
      <View style={styles.content}>
        <Text role="heading" style={[HomeFeedTileStyles.h1, styles.centered]}>
          Earn a FREE $5 Gift Card FAST!
        </Text>
        <Text style={[HomeFeedTileStyles.p, styles.centered]}>
          When you try your first 5 games for 2 days.
        </Text>
        <Image
          source={{ uri: Assets.img('5-gift-cards.png') }}
          resizeMode="contain"
          style={styles.picture}
          testID="GiftCard Promo Image"
        />
        {hasFive ? (
          <>
            <Text style={[HomeFeedTileStyles.p, styles.centered, styles.terms]}>
              $5 gift card value is 45,000 points. Redeem with your points after using your apps for
              2 days & we’ll cover the difference.
            </Text>
            {isPromoMet(apps) ? (
              <Button
                style={styles.button}
                text="Redeem $5 Gift Card"
                bubble="FREE"
                buttonType="green"
                onPress={() => Router.goto('onboarding2_redeem')}
              />
            ) : (
              <MyDownloadedApps promo />
            )}
          </>
        ) : (
          <>
            <StepProgress steps={steps} completed={apps} width={Dimensions.SCREEN_WIDTH - 60} />
            <View style={styles.offers}>
              <OfferGrid
                limit={6}
                tile_size={Dimensions.SCREEN_WIDTH / 3 - 30}
                width={Dimensions.SCREEN_WIDTH - 50}
              />
            </View>
            <Button
              style={styles.button}
              text="View More Apps"
              buttonType="blue"
              onPress={() => Router.goto('more_apps', { source: 'home_feed_gift_card' })}
            />
          </>
        )}
      </View>
    </HomeFeedTile>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center' },
  centered: { textAlign: 'center' },
  picture: { width: 200, height: 100 },
  button: { alignSelf: 'stretch' },
  terms: { marginVertical: 20 },
  offers: { alignSelf: 'stretch', marginTop: 20, marginHorizontal: -10 },
});
