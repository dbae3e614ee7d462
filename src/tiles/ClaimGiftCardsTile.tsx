import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { usePersonalAccess } from '../account/usePersonalAccess';
import { verifyAccount } from '../account/verifyAccount';
import { Lib } from '../lib/Lib';
import { toPoints } from '../lib/records/points';
import { TimeHelper } from '../lib/time/TimeHelper';
import { clipboard } from '../platform/clipboard';
import { replayClass } from '../platform/sessionReplay';
import type { GiftCardRecord, RedemptionRecord } from '../rewards/records';
import { pictureOf } from '../rewards/redemption/orders';
import { useClaimableCards } from '../rewards/useClaimableCards';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Dimensions } from '../ui/Dimensions';
import { decodeHtml } from '../ui/decodeHtml';
import { Image } from '../ui/Image';
import { OptionsModal } from '../ui/OptionsModal';
import { Text } from '../ui/Text';
import { CardTile } from '../ui/tiles/CardTile';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { useReservedHeight } from '../ui/tiles/TileSlot';

/** Lets members accept the gift cards that are ready, and shows their codes for three days. */
export function ClaimGiftCardsTile() {
  const isAuthorized = usePersonalAccess();
  const { cards, isLoading, isClaimed, isClaiming, claim } = useClaimableCards();
  const isUnknown = isLoading || isAuthorized === undefined;
  useReservedHeight(isUnknown);
  if (isUnknown || !cards.length) return <HomeFeedEmptyTile />;

  const viewInstructions = () => {
    const [first, second] = cards;
    if (first?.redemption && !second) showDetails(first.redemption);
    else Lib.Router.goto('gift_cards/claimed');
  };

  const isPlural = cards.length > 1;
  const text = isClaimed ? claimedTexts(isPlural) : readyTexts(isPlural, timeLeft(cards));
  const [label, press] = !isAuthorized
    ? ['Verify My Account', verifyAccount]
    : isClaimed
      ? ['View Instructions', viewInstructions]
      : [`Accept ${isPlural ? 'These Gift Cards' : 'This Gift Card'}`, claim];
  return (
    <CardTile
      icon={isClaimed ? 'check_circle_outline' : 'gift_outline'}
      title={text.title}
      subtitle={
        isClaimed || isAuthorized
          ? text.subtitle
          : 'To view your gift cards, please verify your account.'
      }
      testID="ClaimGiftCardsTileView"
    >
      {isAuthorized &&
        cards.map((card, index) => (
          <CardRow key={card.redemption?.id ?? index} card={card} isClaimed={isClaimed} />
        ))}
      <AwesomeButton text={label} loading={isClaiming} style={styles.button} onPress={press} />
    </CardTile>
  );
}

const readyTexts = (isPlural: boolean, timeLeft: string) => ({
  title: isPlural ? 'Your gift cards are ready!' : 'Your gift card is ready!',
  subtitle: [
    'You have ',
    <Text key="days" style={styles.bold}>
      {timeLeft}
    </Text>,
    ` to accept ${isPlural ? 'these gift cards' : 'this gift card'}. After that, we return your points to you to use for other rewards.`,
  ],
});

/** How long the first of the cards can be accepted: "9 days", or "until today at 3:45 PM" on the last day. */
function timeLeft(cards: readonly GiftCardRecord[]): string {
  const ends = cards.flatMap(({ claim_expires_at: end }) => (end ? new Date(end).getTime() : []));
  if (!ends.length) return '14 days';
  const end = Math.min(...ends);
  const days = Math.ceil(TimeHelper.diff(end, Date.now(), 'days') ?? 0);
  return days > 1 ? `${days} days` : `until ${TimeHelper.calendar(end)}`;
}

const claimedTexts = (isPlural: boolean) => ({
  title: isPlural ? "Here's your claim codes!" : "Here's your claim code!",
  subtitle: `${
    isPlural
      ? 'These gift cards are yours now! You can redeem them any time you like. To view your gift cards go to the '
      : 'This gift card is yours now! You can redeem it any time you like. To view your gift card go to the '
  }"Wins" tab, then scroll to the "Past Rewards" section to view the codes.`,
});

function CardRow({ card, isClaimed }: { card: GiftCardRecord; isClaimed: boolean }) {
  const { redemption, amount, image } = card;
  const picture = redemption ? pictureOf(redemption) : Lib.Prize.image({ image });
  const name = card.name || redemption?.product_title || redemption?.prize?.name;
  const parts = [amount && `$${Math.floor(toPoints(amount))}`, name && decodeHtml(name)];
  return (
    <Pressable
      role={isClaimed ? 'button' : undefined}
      disabled={!isClaimed || !redemption}
      style={styles.row}
      onPress={() => redemption && openCard(redemption)}
    >
      <Image source={{ uri: picture }} resizeMode="contain" style={styles.picture} />
      <View style={styles.text} {...(isClaimed && replayClass('fs-mask'))}>
        <Text numberOfLines={2} style={styles.name}>
          {isClaimed
            ? redemption?.gift_card_token || 'Click Here To See Instructions'
            : parts.filter(Boolean).join(' - ')}
        </Text>
      </View>
    </Pressable>
  );
}

/** Offers to copy the code of a card, then shows its details. */
function openCard(redemption: RedemptionRecord) {
  const { gift_card_token: code } = redemption;
  if (!code) return showDetails(redemption);
  const copy = async () => {
    // If this fails, the member can copy the code from the details.
    await clipboard.copy(code).catch(() => undefined);
    showDetails(redemption);
  };
  Lib.Modals.component(
    <OptionsModal
      isSmall
      title="Copy Code?"
      icon={pictureOf(redemption)}
      iconType="card"
      subtitle={code}
      disclaimer="Claim code will be copied to your clipboard. Please follow the directions on the next screen for redeeming your gift card."
      fsClass="fs-mask"
      options={[
        {
          text: 'No',
          buttonType: 'gray',
          theme: 'decline',
          onPress: () => showDetails(redemption),
        },
        {
          text: 'YES',
          buttonType: Colors.programButtonType(),
          theme: 'primary',
          onPress: copy,
        },
      ]}
    />,
  );
}

function showDetails(redemption: RedemptionRecord) {
  Lib.Event.track('view_giftcard', { redemption_id: redemption.id ?? '' });
  Lib.Router.goto('redemption', { redemption, source: 'claim_gift_cards_tile' });
}

const styles = StyleSheet.create({
  bold: { color: Colors.gray6, fontWeight: 'bold' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 12,
    marginBottom: 10,
  },
  picture: { width: 130, height: 50 },
  text: { flex: 1 },
  name: { fontSize: 16, lineHeight: 21, fontWeight: 'bold' },
  button: { width: Dimensions.SCREEN_WIDTH - 80 },
});
