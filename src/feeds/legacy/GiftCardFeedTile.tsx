/*
 * Shows the cards from useClaimableCards in a tile with two states. Until isClaimed is true, each
 * card gets a picture and a dollar amount above a button that runs claim. After that, a single
 * button leads to the claimed cards. The heading, the text and the body all switch on the same
 * flag, so they change together.
 */
import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { useClaimableCards } from '../../rewards/useClaimableCards';
import { Button } from '../../ui/Button';
import { decodeHtml } from '../../ui/decodeHtml';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import { HomeFeedTileStyles } from '../../ui/tiles/HomeFeedTile';
import { LegacyTile } from './LegacyTile';

/** Leads to the gift cards that are ready to claim, and then to their codes. */
export function GiftCardFeedTile() {
  // The tile is shown by the length of cards alone, so its claimed state is visible only while the
  // hook still returns cards after the claim.
  const { cards, isClaimed, isClaiming, claim } = useClaimableCards();
  // Amounts are cut to whole dollars, not rounded: 25.9 reads as $25. Cards without a redemption
  // use their index as the key.
  return (
    <LegacyTile
      tag="CLAIM YOUR GIFT CARD"
      isShown={cards.length > 0}
      title={isClaimed ? 'Your gift card(s) have been claimed!' : 'Your gift card(s) is ready!'}
      text={
        isClaimed
          ? 'Now go get those codes and use them.'
          : 'Claim now to get your digital card codes.'
      }
    >
      {isClaimed ? (
        <Button
          text="View my codes NOW"
          buttonType="blue"
          onPress={() => Lib.Router.goto('gift_cards/claimed')}
        />
      ) : (
        <>
          {cards.map(({ image, amount, name, redemption }, index) => (
            <View key={redemption?.id ?? index} style={styles.card}>
              <Image
                source={{ uri: Lib.Prize.image({ image }) }}
                resizeMode="contain"
                style={styles.picture}
              />
              <Text style={[HomeFeedTileStyles.p, styles.name]}>
                {`$${Math.floor(toPoints(amount))} -${decodeHtml(name ?? '')}`}
              </Text>
            </View>
          ))}
          <Button text="Claim NOW" buttonType="blue" disabled={isClaiming} onPress={claim} />
        </>
      )}
    </LegacyTile>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', marginTop: 20, rowGap: 10 },
  picture: { width: 200, height: 120 },
  name: { textAlign: 'center' },
});
