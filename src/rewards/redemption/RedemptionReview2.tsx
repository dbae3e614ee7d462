/*
 * Shows the conditions of an order and either sends it or first asks for a missing address. The
 * parent owns the order and the request: it passes `isSending` and receives the final press
 * through `onSend`. Whether the order is a gift card selects the notes and the button text, and
 * `canBeDelivered` decides where the button leads. `askForAddress` shares the order with the
 * delivery form through `Lib.Redemption.processing` before it opens that form.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { PhoneNumber } from '../../account/PhoneNumber';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { replayClass } from '../../platform/sessionReplay';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { SVG } from '../../ui/icons/SVG';
import { Text } from '../../ui/Text';
import { canBeDelivered } from '../delivery';
import type { RedemptionDraft } from '../records';
import { isGiftCard } from './orders';

interface Props {
  order: RedemptionDraft;
  /** The order is being sent. Until the response arrives, all buttons are disabled. */
  isSending: boolean;
  /**
   * Called only for an order that can be delivered; otherwise the same button opens the delivery
   * form.
   */
  onSend: () => void;
}

/** The last step of an order: the conditions, and the button that sends it. */
export function RedemptionReview2({ order, isSending, onSend }: Props) {
  const isCard = isGiftCard(order);
  // While personal data is closed, the server delivers to the address that it knows.
  const showsAddress = !isCard && Lib.JWT.isAuthorized();
  // A gear order with an empty address is incomplete, whereas a gift card needs no address.
  const isIncomplete = !canBeDelivered(order);
  const askForAddress = () => {
    // The delivery form edits this order and leads back here.
    Lib.Redemption.processing = order;
    // With `isIncomplete` set, the form marks the missing fields at once. EDIT on a complete
    // address passes false, so the form opens without errors.
    Lib.Router.push('redemption/form', { isIncomplete });
  };
  // While the order is being sent, EDIT and the link home lose their handlers and the main button
  // is disabled, so the member can't change or leave the order by these controls.
  return (
    <View>
      {showsAddress && <Address order={order} onEdit={isSending ? undefined : askForAddress} />}
      {(isCard ? giftCardNotes : gearNotes).map(([icon, before, point, after]) => (
        <View key={icon} style={styles.row}>
          <View style={styles.icon}>
            <SVG name={icon} size={40} />
          </View>
          <Text style={[styles.note, { color: Theme.text() }]}>
            {before}
            <Text style={[styles.note, styles.point, { color: Theme.gold() }]}>{point}</Text>
            {after}
          </Text>
        </View>
      ))}
      <AwesomeButton
        testID="Final Review Button"
        text={isSending ? 'Processing' : isCard ? 'Request Gift Card' : 'Continue'}
        loading={isSending}
        disabled={isSending}
        onPress={isIncomplete ? askForAddress : onSend}
      />
      <Text
        style={[styles.home, { color: Theme.text() }, isSending && styles.disabled]}
        onPress={isSending ? undefined : () => Lib.Router.goHome()}
      >
        Nah, Keep My Points And Take Me Home
      </Text>
    </View>
  );
}

/**
 * Without `onEdit`, EDIT remains visible but does nothing when pressed.
 */
function Address({ order, onEdit }: { order: RedemptionDraft; onEdit?: () => void }) {
  const { first_name, last_name, address, city, state, zip, phone_number } = order;
  const color = { color: Theme.text() };
  // Empty parts are removed before joining, so no stray comma or space remains: 'Seattle', 'WA'
  // and '98101' give 'Seattle, WA 98101', and without a city the line is just 'WA 98101'. A line
  // that ends up empty is dropped as well.
  const lines = [
    [first_name, last_name].filter(Boolean).join(' '),
    address,
    [city, [state, zip].filter(Boolean).join(' ')].filter(Boolean).join(', '),
    PhoneNumber.format(phone_number),
  ].filter(Boolean);
  return (
    <View style={styles.address}>
      <Text role="heading" style={[styles.heading, color]}>
        Shipping Address
      </Text>
      <View style={styles.lines}>
        <View {...replayClass('fs-mask')} style={styles.recipient}>
          {lines.map((line) => (
            <Text key={line} style={[styles.line, color]}>
              {line}
            </Text>
          ))}
        </View>
        <Text style={[styles.edit, color]} onPress={onEdit}>
          EDIT
        </Text>
      </View>
    </View>
  );
}

/** An icon and a text in three parts, of which the middle one is highlighted. */
type Note = ['calendar' | 'check_circle' | 'warning', string, string, string];

/**
 * The icon doubles as the React key of its row, so an icon may appear only once in each list. The
 * spaces around the highlighted part belong to the texts beside it, since the three are joined
 * without any.
 */
const giftCardNotes: Note[] = [
  [
    'calendar',
    'Most people receive their digital claim code ',
    'within 24 hours',
    '. We will notify you through the app.',
  ],
  [
    'check_circle',
    "Once you're notified, you will have ",
    '14 days to accept',
    " your gift card code. If you don't accept within that time, we will return your points to you to use as you like.",
  ],
  ['warning', 'Once you request this gift card, there are ', 'no returns or exchanges', '.'],
];

/**
 * Shown for whatever isn't a gift card. The first note speaks of 'this address', which is
 * displayed above it only if `showsAddress` is true.
 */
const gearNotes: Note[] = [
  [
    'calendar',
    'Gear rewards will be shipped to this address. It can take up to ',
    '30 business days',
    ' for you to receive it.',
  ],
  [
    'check_circle',
    'If there are any issues with your order we will notify you within ',
    '14 business days',
    '.',
  ],
  [
    'warning',
    'I understand that Kavari Rewards is not responsible for ',
    'lost or stolen packages',
    '.',
  ],
];

/**
 * Measured once when the module loads, so the sizes below don't change afterwards. A width of 390
 * counts as narrow, 400 doesn't.
 */
const isNarrow = Dimensions.SCREEN_WIDTH < 400;

/**
 * The negative margin of `edit` cancels its padding on the right: the word lines up with the edge
 * of the section and still has a larger area to press.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: isNarrow ? 15 : 25 },
  icon: { width: 60, alignItems: 'flex-start' },
  // With larger letters, the button would be below the screen of a narrow phone.
  note: { flexShrink: 1, fontSize: isNarrow ? 16 : 18, lineHeight: isNarrow ? 21 : 24 },
  point: { fontWeight: 'bold' },
  home: {
    marginTop: 10,
    padding: 10,
    fontWeight: 'bold',
    textAlign: 'center',
    textDecorationLine: 'underline',
  },
  disabled: { opacity: 0.4 },
  address: { marginBottom: 20 },
  heading: { marginBottom: 8, fontSize: 18, fontWeight: 'bold' },
  lines: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 10,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: Colors.offWhite2,
  },
  recipient: { flex: 1 },
  line: { fontSize: 14, lineHeight: 20 },
  edit: { padding: 15, marginRight: -15, fontSize: 12, fontWeight: 'bold' },
});
