/*
 * Lets a member fill in where an order is delivered, and moves on to the review once the address
 * is complete. `RedemptionForm` waits for the order from `useProcessing` and hands it to
 * `DeliveryForm`, which writes each change straight into that shared object. Continue first
 * validates, then saves the account of a member who has a made-up email address, and navigates
 * only if both succeed. The email and password stay in the state of `useMadeUpAccount`, apart from
 * the order.
 */
import { type ComponentProps, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { FormScreen } from '../../account/FormScreen';
import { Lib } from '../../lib/Lib';
import type { PersonalData } from '../../lib/records/memberRecords';
import { useRerender } from '../../lib/rendering/useRerender';
import { noResponseText } from '../../lib/server/response';
import { Button } from '../../ui/Button';
import { HTMLView } from '../../ui/HTMLView';
import { Text } from '../../ui/Text';
import { TextField } from '../../ui/TextField';
import { addressError, addressErrors, allRequired } from '../delivery';
import { addressFields } from '../draftOf';
import { openWebLink } from '../openWebLink';
import type { Addressee, RedemptionDraft } from '../records';
import { LoadingOrder } from './LoadingOrder';
import { isGiftCard, nameOf } from './orders';
import { RedemptionHeader } from './RedemptionHeader';
import { usePriceOfToday } from './usePriceOfToday';
import { useProcessing } from './useProcessing';

type FieldProps = Partial<ComponentProps<typeof TextField>>;

interface Props {
  /** The address is incomplete: the fields show their errors from the start. */
  isIncomplete?: boolean;
}

/** The form for the delivery address of an order. */
export function RedemptionForm({ isIncomplete = false }: Props) {
  // The form is a component of its own, so its state and its opening effect start only when an
  // order exists. Until then, the other results of the hook go to `LoadingOrder`.
  const { order, ...loading } = useProcessing();
  return order ? (
    <DeliveryForm order={order} isIncomplete={isIncomplete} />
  ) : (
    <LoadingOrder {...loading} />
  );
}

function DeliveryForm({ order, isIncomplete }: { order: RedemptionDraft; isIncomplete: boolean }) {
  const rerender = useRerender();
  // The order is changed in place, so the next screen sees the edits without a separate save.
  // React can't notice a change inside the same object, hence the explicit rerender.
  const change = (fields: Partial<RedemptionDraft>) => {
    Object.assign(order, fields);
    rerender();
  };
  usePriceOfToday(order);
  const account = useMadeUpAccount();
  const [isSaving, setSaving] = useState(false);
  // Errors stay hidden until the first press on Continue, unless the form was opened for an
  // incomplete address. After that they are worked out again at each render, so they follow the
  // typing.
  const [isChecked, setChecked] = useState(isIncomplete);
  const errors = isChecked ? addressErrors(order) : {};

  // biome-ignore lint/correctness/useExhaustiveDependencies: placeholders are removed once, when the form opens
  useEffect(() => {
    // 'Sports Fan' becomes an empty name and 'State' an empty state, so validation asks for real
    // values, while 'Anna' and 'WA' stay. A birth year already in the order wins over the
    // member's.
    const { first_name = '', state, birth_year } = order;
    change({
      // Members without a name have a placeholder, which must not stand on a parcel.
      first_name: /stridefield|Fan/.test(first_name) ? '' : first_name,
      state: state === 'State' ? '' : state,
      birth_year: birth_year ?? Lib.Member.birth_year(),
    });
  }, []);

  const proceed = async () => {
    setChecked(true);
    // The birth year and password count only for a made-up account. An address error takes
    // precedence over a missing account field, so one message is shown at a time.
    const isAccountComplete = !account.isMadeUp || (order.birth_year && account.password);
    const error = addressError(order) ?? (isAccountComplete ? undefined : allRequired);
    if (error) Lib.Modals.text(error);
    else {
      // The button is disabled while the account is saved, which prevents a second request.
      // Members with a real account skip the request. After a failure `save` has already shown the
      // reason, so the form just stays open.
      setSaving(true);
      const isSaved = !account.isMadeUp || (await account.save(order));
      setSaving(false);
      if (!isSaved) return;
      // When the order flow opened this form, going back returns to it. From elsewhere, the older
      // review comes next.
      if (Lib.Router.getPreviousRoute() === 'redemption/flow') Lib.Router.back();
      else Lib.Router.goto('redemption/review');
    }
  };

  // Builds an input that is bound to one property of the order. `String` is needed because the
  // birth year can be a number: 1990 shows as '1990', and a missing value as an empty field.
  // `addressErrors` isn't consulted for the birth year, so that field shows no error of its own.
  // `input` is spread last and can override the rest.
  const field = (name: keyof Addressee | 'birth_year', label: string, input?: FieldProps) => (
    <Field
      label={label}
      testID={name === 'birth_year' ? 'BirthYear' : label}
      value={String(order[name] ?? '')}
      error={name === 'birth_year' ? undefined : errors[name]}
      onChangeText={(text) => change({ [name]: text })}
      {...input}
    />
  );

  return (
    <FormScreen>
      <RedemptionHeader prize={{ ...order.data, name: nameOf(order), earn_points: order.points }} />
      <Text role="heading" style={styles.title}>
        Delivery Information
      </Text>
      <View style={styles.row}>
        {field('first_name', 'First Name', { autoComplete: 'given-name' })}
        {field('last_name', 'Last Name', { autoComplete: 'family-name' })}
      </View>
      {account.isMadeUp && (
        <>
          <Field
            label="Email Address"
            testID="Email Address"
            keyboardType="email-address"
            autoCapitalize="none"
            autoComplete="email"
            value={account.email}
            onChangeText={account.typeEmail}
          />
          <Field
            label="Password"
            testID="Password"
            secureTextEntry
            autoCapitalize="none"
            autoComplete="new-password"
            value={account.password}
            onChangeText={account.typePassword}
          />
        </>
      )}
      {field('address', 'Mailing Address', { autoComplete: 'street-address' })}
      {field('city', 'City', { autoComplete: 'postal-address-locality' })}
      <View style={styles.row}>
        {field('state', 'State', { autoComplete: 'postal-address-region' })}
        {field('zip', 'Zip', { autoComplete: 'postal-code', keyboardType: 'numeric' })}
      </View>
      <View style={styles.row}>
        {field('birth_year', 'Birth Year', { keyboardType: 'numeric' })}
        {field('phone_number', 'Phone Number', { autoComplete: 'tel', keyboardType: 'phone-pad' })}
      </View>
      <Text style={styles.note}>All fields are required</Text>
      <Button buttonType="blue" text="Continue" disabled={isSaving} onPress={proceed} />
      {isGiftCard(order) && <GiftCardTerms order={order} />}
    </FormScreen>
  );
}

/**
 * The props come last, so a caller can replace these defaults.
 */
const Field = (props: ComponentProps<typeof TextField>) => (
  <TextField
    textColor={Colors.textBase}
    errorColor={Colors.red}
    containerStyle={styles.field}
    autoCorrect={false}
    {...props}
  />
);

/** Members who started without an account add an email address and a password. */
function useMadeUpAccount() {
  // False until the personal data arrives, so the email and password fields can appear after the
  // rest of the form.
  const [isMadeUp, setMadeUp] = useState(false);
  const [email, typeEmail] = useState('');
  const [password, typePassword] = useState('');

  useEffect(() => {
    Lib.Member.fetchPII().then((person) =>
      setMadeUp(person?.email?.includes('stridefield') ?? false),
    );
  }, []);

  // Sends address and account together in one update and resolves to true only for the status
  // 'success'. Only the properties listed in `addressFields` are copied from the order, so its
  // points and prize stay out of the profile. Otherwise the server's reason is shown, or a general
  // text if there is none.
  const save = async (order: RedemptionDraft): Promise<boolean> => {
    const person: PersonalData = Object.fromEntries(
      addressFields.map((name) => [name, order[name]]),
    );
    const { birth_year } = order;
    const body = await Lib.Member.update({ ...person, birth_year, email, password });
    if (body?.status === 'success') return true;
    const reason = body?.error ?? body?.errors;
    Lib.Modals.text(reason ?? noResponseText);
    return false;
  };
  return { isMadeUp, email, typeEmail, password, typePassword, save };
}

function GiftCardTerms({ order }: { order: RedemptionDraft }) {
  const { disclaimer, terms } = order.data ?? {};
  // Each title is paired with its text, and a pair without a text is left out. An order without
  // `data` therefore shows just the fixed paragraph about the process.
  const texts = [
    ['Disclaimer', disclaimer],
    ['Terms', terms],
  ] as const;
  return (
    <>
      <Text role="heading" style={styles.heading}>
        Redemption Process
      </Text>
      <Text style={styles.text}>
        Gift cards are redeemed digitally, typically within 7-14 business days.
      </Text>
      {texts.map(
        ([title, text]) =>
          text && (
            <View key={title}>
              <Text role="heading" style={styles.heading}>
                {title}
              </Text>
              <HTMLView
                value={text}
                textStyle={styles.text}
                onLinkPress={(address) => openWebLink(address, 'Redemptions Form')}
              />
            </View>
          ),
      )}
    </>
  );
}

/**
 * `flex: 1` lets two fields in a `row` share its width equally.
 */
const styles = StyleSheet.create({
  title: { fontSize: 24, fontWeight: 'bold' },
  row: { flexDirection: 'row', gap: 10 },
  field: { flex: 1 },
  note: { color: Colors.red, textAlign: 'center' },
  heading: { marginTop: 25, marginBottom: 5, fontSize: 16, fontWeight: 'bold' },
  text: { fontSize: 14, lineHeight: 20 },
});
