/*
 * Loads the member's claimed gift cards and shows each with its picture, value and means of use.
 * `usePersonalAccess` decides whether the list or `ClosedRewards` appears, and confirming a phone
 * number reloads the cards. `loadCards` drops entries without an order before `ClaimedCard` draws
 * them, since the code and link come from that order.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { usePersonalAccess } from '../../account/usePersonalAccess';
import { Debug } from '../../lib/Debug';
import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { useServerData } from '../../lib/server/useServerData';
import { Image } from '../../ui/Image';
import { FontAwesome } from '../../ui/icons/FontAwesome';
import { List } from '../../ui/List';
import { Text } from '../../ui/Text';
import type { GiftCardRecord } from '../records';
import { ClosedRewards } from './ClosedRewards';
import { GiftCardUse } from './GiftCardUse';
import { nameOf } from './orders';

/**
 * Ties the key to its type for `useServerData`. The text must match the key used in
 * `GiftCardsList`.
 */
declare module '../../lib/server/useServerData' {
  interface ServerData {
    'gift cards claimed': GiftCardRecord[];
  }
}

/** "My Gift Cards": the cards that the member has claimed. */
export function GiftCardsList() {
  const isOpen = usePersonalAccess();
  // Called before the early return below, because React needs the same hooks in the same order in
  // each render.
  const cards = useServerData(['gift cards claimed'], loadCards, {
    refreshOn: ['PhoneNumber.confirmed', 'PhoneNumber.reverified'],
  });
  // Compares with false itself, so a value such as undefined doesn't ask the member to verify.
  if (isOpen === false) return <ClosedRewards />;
  return (
    <List
      testID="GiftCardsList"
      list={cards}
      renderRow={(card) => <ClaimedCard card={card} />}
      empty={<NoCards />}
    />
  );
}

async function loadCards() {
  const cards = await Lib.GiftCard.claimed();
  Debug.log('gift_cards:claimed', cards?.length);
  // Undefined stays undefined and isn't turned into an empty list. If all entries lack an order,
  // the result is [].
  return cards?.filter((card) => card?.redemption);
}

/**
 * The instructions come from the card, the code and link from its order.
 */
function ClaimedCard({ card }: { card: GiftCardRecord }) {
  const { amount, redemption_instructions, redemption } = card;
  // The fallback {} leaves all three undefined, and `GiftCardUse` then skips the code and link.
  const { prize, gift_card_token, gift_card_url } = redemption ?? {};
  // For the picture, null is passed on purpose: undefined would make `Lib.Prize.image` fall back
  // to the chosen prize, a wrong picture for this card. The title drops cents, so an amount of
  // 12.75 reads $12.
  return (
    <View style={[styles.card, Theme.shadow()]}>
      <View style={styles.header}>
        <Image
          source={{ uri: Lib.Prize.image(prize ?? null) }}
          resizeMode="contain"
          style={styles.picture}
        />
        <Text role="heading" style={styles.title}>
          ${Math.floor(toPoints(amount))} - {nameOf({ prize })}
        </Text>
      </View>
      <GiftCardUse
        code={gift_card_token}
        url={gift_card_url}
        instructions={redemption_instructions}
      />
    </View>
  );
}

function NoCards() {
  const color = { color: Theme.text() };
  return (
    <View style={styles.empty}>
      <FontAwesome name="credit-card" size={100} color={Theme.text()} />
      <Text style={[styles.emptyText, styles.bold, color]}>
        You haven't redeemed & claimed any gift cards yet.
      </Text>
      <Text style={[styles.emptyText, color]}>
        Once you do, this is where you get your digital codes to use.
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: 15, padding: 20, borderRadius: 15, backgroundColor: Colors.offWhite },
  header: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  picture: { width: 84, height: 60 },
  title: { flex: 1, fontSize: 20, lineHeight: 26, fontWeight: 'bold' },
  empty: { alignItems: 'center' },
  emptyText: { marginTop: 20, fontSize: 18, lineHeight: 25, textAlign: 'center' },
  bold: { fontWeight: 'bold' },
});
