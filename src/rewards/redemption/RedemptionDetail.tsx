import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { noResponseText } from '../../lib/server/response';
import { serverData } from '../../lib/server/useServerData';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import { orderStatus } from '../orderStatus';
import type { RedemptionRecord } from '../records';
import { GiftCardUse } from './GiftCardUse';
import { messageOf, useOrders } from './orders';
import { RedemptionHeaderV4 } from './RedemptionHeaderV4';

const processing = [2, 10, 11, 17, 18];

/** The details of an order: its status, the buttons to change it, and the code of a gift card. */
export function RedemptionDetail({ redemption }: { redemption: RedemptionRecord }) {
  const { data: orders, refresh, isRefreshing } = useOrders();
  const order = newerOf(
    redemption,
    orders?.find(({ id }) => id === redemption.id),
  );
  const { SupportButton } = Lib;
  const { prize_type, data, status_cd, shipping_info, tracking } = order;
  const size = order.size || data?.size;
  const hasCode = order.gift_card_token || order.gift_card_url || order.instructions;

  return (
    <View style={styles.page}>
      <RedemptionHeaderV4 redemption={order} />
      <Page onRefresh={refresh} isRefreshing={isRefreshing} style={styles.content}>
        {prize_type === 'Sweepstakes' && (
          <Section title="One entry to win this prize!">
            <Line text="If you are the winner we will let you know!" />
          </Section>
        )}
        {size && (
          <Section title="Reward Details">
            <Line text={`Size: ${data?.sizes?.length === 1 ? 'One Size' : size}`} />
          </Section>
        )}
        {prize_type === 'Winner' && <Line text="Winner!!!" />}
        {status_cd === orderStatus.shipped && (
          <Section title="Shipping Info">
            <Line label="Shipping Method:" text={shipping_info} />
            <Line label="Tracking Number:" text={tracking} />
            <Line text="Please allow 12 hours for Fedex to show tracking" />
          </Section>
        )}
        {prize_type !== 'Sweepstakes' && <Status order={order} onClaimed={refresh} />}
        {order.editable && <Changes order={order} />}
        {hasCode && (
          <View style={[styles.card, Theme.shadow()]}>
            <GiftCardUse
              code={order.gift_card_token}
              url={order.gift_card_url}
              instructions={order.instructions}
            />
          </View>
        )}
      </Page>
      <SupportButton location="redemption_detail" />
    </View>
  );
}

/** The order that a screen hands over may be older or newer than the one in the list. */
const newerOf = (order: RedemptionRecord, listed: RedemptionRecord = order) =>
  Date.parse(listed.updated_at ?? '') < Date.parse(order.updated_at ?? '') ? order : listed;

interface StatusProps {
  order: RedemptionRecord;
  onClaimed: () => Promise<void>;
}

function Status({ order, onClaimed }: StatusProps) {
  const { friendly_status, updated_at, status_cd = 0, fulfilled_at } = order;
  const [isClaiming, setClaiming] = useState(false);
  const claim = async () => {
    setClaiming(true);
    if (await Lib.GiftCard.claim()) {
      // The tile that shows the codes may not have loaded this card yet.
      serverData.resetQueries({ queryKey: ['gift cards ready'] });
      Lib.Rating.setRequestGracePeriod();
    } else Lib.Modals.alert('We could not claim your gift card. Please try again.', 'Error');
    await onClaimed();
    setClaiming(false);
  };

  return (
    <Section title="Status">
      <Line label="Status:" text={friendly_status?.status} />
      <Line label="Notes:" text={friendly_status?.notes} />
      <Line label="Message:" text={messageOf(order)} />
      <Line label="Last Updated:" text={updated_at && TimeHelper.date(new Date(updated_at))} />
      {processing.includes(status_cd) && !fulfilled_at && <Line text={waitingTimeOf(order)} />}
      {status_cd === orderStatus.readyToClaim && (
        <View style={styles.claim}>
          <Text style={[styles.line, styles.claimText, { color: Theme.text() }]}>
            Your giftcard has finished processing and is ready to be claimed!
          </Text>
          <AwesomeButton
            text={isClaiming ? 'Claiming' : 'Claim Now'}
            loading={isClaiming}
            disabled={isClaiming}
            style={styles.claimButton}
            onPress={claim}
          />
        </View>
      )}
    </Section>
  );
}

function waitingTimeOf({ prize_type, data, status_cd, shipping_info }: RedemptionRecord) {
  if (prize_type === 'Giftcard') return 'Please allow 7 - 14 days to process the giftcard.';
  if (prize_type !== 'Gear' && data?.template !== 'gear') return '';
  const toShip = status_cd === 2 && shipping_info;
  return `Please allow 15 days to process the gear reward.${toShip ? '\nPlease allow 5 days for your reward to ship.' : ''}`;
}

/** The buttons to cancel and edit an order, as long as the server allows it. */
function Changes({ order }: { order: RedemptionRecord }) {
  const [isCancelling, setCancelling] = useState(false);
  const [isOpening, setOpening] = useState(false);
  const cancel = async () => {
    setCancelling(true);
    await Lib.Redemption.cancel(order);
    setCancelling(false);
  };
  const edit = async () => {
    setOpening(true);
    const draft = await Lib.Redemption.start(order.prize ?? {}, { edited: order });
    setOpening(false);
    if (draft) Lib.Router.goto('redemption/form');
    else Lib.Modals.alert(noResponseText, 'Error');
  };

  return (
    <View style={styles.changes}>
      {order.prize_type !== 'Sweepstakes' && (
        <AwesomeButton
          theme="red"
          text={isCancelling ? 'Cancelling...' : 'Cancel'}
          disabled={isCancelling}
          style={styles.change}
          onPress={cancel}
        />
      )}
      {order.status_cd !== orderStatus.notEditable && (
        <AwesomeButton
          theme="blue"
          text="Edit"
          disabled={isOpening || isCancelling}
          style={styles.change}
          onPress={edit}
        />
      )}
    </View>
  );
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text
      role="heading"
      style={[styles.title, { color: Theme.text(), borderBottomColor: Theme.text() }]}
    >
      {title}
    </Text>
    {children}
  </View>
);

/** A line of text, after a bold label. Renders nothing when the text is missing. */
const Line = ({ label, text }: { label?: string; text?: string | null }) =>
  text ? (
    <Text style={[styles.line, { color: Theme.text() }]}>
      {label && <Text style={[styles.bold, { color: Theme.text() }]}>{label} </Text>}
      {text}
    </Text>
  ) : null;

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { alignItems: 'stretch', paddingTop: 0, paddingHorizontal: 20, paddingBottom: 100 },
  section: { marginTop: 20 },
  title: {
    marginBottom: 5,
    paddingBottom: 6,
    borderBottomWidth: 1,
    fontSize: 18,
    fontWeight: 'bold',
  },
  line: { marginTop: 6, fontSize: 15, lineHeight: 21 },
  bold: { fontSize: 15, fontWeight: 'bold' },
  claim: { flexDirection: 'row', alignItems: 'center', gap: 15, marginTop: 10 },
  claimText: { flex: 1 },
  claimButton: { width: 130, height: 44 },
  changes: { flexDirection: 'row', justifyContent: 'center', gap: 15, marginTop: 20 },
  change: { width: 130, height: 44 },
  card: {
    marginTop: 25,
    padding: 20,
    paddingTop: 0,
    borderRadius: 15,
    backgroundColor: Colors.offWhite,
  },
});
