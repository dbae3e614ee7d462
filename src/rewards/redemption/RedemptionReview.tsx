/*
 * Shows an order for a last check and saves it after the member has agreed and confirmed. The
 * order comes from `useProcessing`, with `LoadingOrder` in its place until there is one. Ticking
 * the box reveals the button, the button opens a dialog through `ask`, and only its confirmation
 * runs `save`. `isSaving` ties these together: while it is set, the button gives way to a progress
 * text and the address can't be edited.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { FormScreen } from '../../account/FormScreen';
import { PhoneNumber } from '../../account/PhoneNumber';
import { Lib } from '../../lib/Lib';
import { replayClass } from '../../platform/sessionReplay';
import { Button } from '../../ui/Button';
import { CheckBox } from '../../ui/CheckBox';
import { LoadingDots } from '../../ui/LoadingDots';
import { Text } from '../../ui/Text';
import { LoadingOrder } from './LoadingOrder';
import { isGiftCard } from './orders';
import { useBlockBack } from './useBlockBack';
import { usePriceOfToday } from './usePriceOfToday';
import { useProcessing } from './useProcessing';

interface Props {
  /** Lets the member correct the address. Default: opens the delivery form. */
  onEdit?: () => void;
}

/** The review of an order from the older form. */
export function RedemptionReview({ onEdit }: Props) {
  // All hooks have to run before the early return below, because React needs the same hooks in the
  // same order at each render. That is why `usePriceOfToday` is also called while `order` is still
  // missing.
  const { order, ...loading } = useProcessing();
  const [hasAgreed, setAgreed] = useState(false);
  const [isSaving, setSaving] = useState(false);
  usePriceOfToday(order, isSaving);
  useBlockBack(isSaving);
  if (!order) return <LoadingOrder {...loading} />;

  // Anything but a function in `onEdit`, including nothing at all, leads to the delivery form.
  const edit = () => (typeof onEdit === 'function' ? onEdit() : Lib.Router.goto('redemption/form'));
  // `isSaving` is cleared whatever the outcome, since a refused order must be open to another
  // attempt. This screen doesn't look at the result and shows no message itself.
  const save = async () => {
    setSaving(true);
    await Lib.Redemption.save(order);
    setSaving(false);
  };
  // `save` is handed over as the action for 'For Sure!'. Choosing 'No' has no action, so the order
  // stays as it was.
  const ask = () =>
    Lib.Modals.confirm(
      "Once you click yes, you won't be able to cancel or edit.\n\nIt's yours. No take backs. You ready?",
      'Final Answer?',
      save,
      'For Sure!',
      undefined,
      'No',
    );

  // Gift cards are redeemed digitally, so the address section is left out for them. Elsewhere the
  // lines read like 'Seattle, WA 98101', and `fs-mask` marks them as personal data for the session
  // replay. An order that already has an `id` is a change, so its button says 'Update' instead of
  // 'Confirm & Redeem Now'.
  return (
    <FormScreen>
      <View testID="RedemptionReview">
        <Text style={styles.caption}>FINAL REVIEW</Text>
        {!isGiftCard(order) && (
          <Section title="Shipping Address" action={!isSaving && <Edit onPress={edit} />}>
            <Text style={styles.text} {...replayClass('fs-mask')}>
              {order.first_name} {order.last_name}
              {'\n'}
              {order.address}
              {'\n'}
              {order.city}, {order.state} {order.zip}
              {'\n'}
              {PhoneNumber.format(order.phone_number)}
            </Text>
          </Section>
        )}
        <Section title="Redemption Process">
          <Text style={styles.text}>
            {isGiftCard(order)
              ? 'Gift cards are redeemed digitally, typically within 7-14 business days. We must wait on sponsor payment. Once the gift card is ready, you will have 14 days to claim your gift card code. Points for unclaimed cards will be refunded and can be used for other rewards.'
              : 'Gear rewards will be shipped to this address. It can take up to 30 business days for you to receive it.'}
          </Text>
        </Section>
        <Section title="Agreement">
          <View testID="Final Review Agreement Checkbox">
            <CheckBox
              label="I choose this reward and understand there are no returns, or exchanges once a reward is redeemed. If redeeming a gift card, refund of points for unclaimed cards will be made as determined by Kavari Rewards. I understand that Kavari Rewards is not responsible for lost or stolen packages."
              not_checked_note="Agree to continue."
              baseColor={Colors.textBase}
              onChange={setAgreed}
            />
          </View>
        </Section>
        {isSaving ? (
          <LoadingDots prepend="Processing" style={styles.saving} />
        ) : (
          hasAgreed && (
            <Button
              buttonType="blue"
              testID="Final Review Button"
              text={order.id ? 'Update' : 'Confirm & Redeem Now'}
              onPress={ask}
            />
          )
        )}
      </View>
    </FormScreen>
  );
}

const Edit = ({ onPress }: { onPress: () => void }) => (
  <Text style={styles.edit} onPress={onPress}>
    EDIT
  </Text>
);

/**
 * `action` sits beside the title. It may be `false`, as it is for the address during a save, and
 * then React renders nothing there.
 */
interface SectionProps {
  title: string;
  action?: ReactNode;
  children: ReactNode;
}

const Section = ({ title, action, children }: SectionProps) => (
  <View style={styles.section}>
    <View style={styles.heading}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {action}
    </View>
    {children}
  </View>
);

/**
 * `space-between` pushes the action of a section to the right edge, opposite its title.
 */
const styles = StyleSheet.create({
  caption: { fontSize: 12, fontWeight: 'bold' },
  section: { marginTop: 25 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 10,
    paddingBottom: 6,
    borderBottomWidth: 1,
    borderBottomColor: Colors.lightGray,
  },
  title: { fontSize: 18, fontWeight: 'bold' },
  text: { fontSize: 15, lineHeight: 22 },
  edit: { padding: 10, color: Colors.darkBlue, fontSize: 12, fontWeight: 'bold' },
  saving: { marginTop: 20, fontSize: 16, lineHeight: 54, textAlign: 'center' },
});
