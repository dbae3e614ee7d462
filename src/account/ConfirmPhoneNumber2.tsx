import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Lib } from '../lib/Lib';
import { AwesomeButton } from '../ui/AwesomeButton';
import { Button } from '../ui/Button';
import { Dimensions } from '../ui/Dimensions';
import { OptionsModal } from '../ui/OptionsModal';
import { Text } from '../ui/Text';
import { TextField } from '../ui/TextField';
import { CodeField } from './CodeField';
import { Colors } from './Colors';
import { DevPhoneStatus } from './DevPhoneStatus';
import { Theme } from './Theme';
import { type PhoneCallbacks, usePhoneVerification } from './usePhoneVerification';

interface Props extends PhoneCallbacks {
  /** True when the screen around the form has a title of its own. */
  formOnly?: boolean;
  textColor?: string;
  /** True when the form is shown in a modal, which can't open another one. */
  isInModal?: boolean;
}

interface FormProps {
  phone: ReturnType<typeof usePhoneVerification>;
  color: string;
  errorColor?: string;
}

const missingCode = {
  title: 'Missing Code',
  subtitle:
    'If a confirmation code has not been received within 1 minute of submitting then please verify the phone number entered is correct. If the number entered is correct, please resend the confirmation code.',
};

const askSupport = () => Lib.Zendesk.startChat('phone_verification_form');

/** Verifies the member's phone number with a code from a text message. */
export function ConfirmPhoneNumber2({
  formOnly = false,
  textColor,
  isInModal = false,
  ...callbacks
}: Props) {
  const phone = usePhoneVerification(callbacks);
  const color = textColor ?? Theme.text();
  // A modal is white in every theme.
  const formProps = { phone, color, errorColor: isInModal ? Colors.red : undefined };
  const title = (text: string) =>
    !formOnly && (
      <Text role="heading" style={[styles.title, { color }]}>
        {text}
      </Text>
    );

  return (
    <View style={styles.form}>
      {phone.form === 'number' && (
        <>
          {title(
            phone.status === 'failed_verification'
              ? 'Something Went Wrong'
              : 'Enter Your Phone Number',
          )}
          <PhoneNumberForm {...formProps} />
        </>
      )}
      {phone.form === 'code' && (
        <ConfirmationCodeForm
          {...formProps}
          isInModal={isInModal}
          title={title('Enter Code We Texted')}
        />
      )}
      {phone.form === 'merge' && (
        <>
          {title('Retrieve Account')}
          <ConfirmMergeForm {...formProps} />
        </>
      )}
      {phone.form === 'status' && (
        <Text style={[styles.status, { color }]}>{phone.statusText}</Text>
      )}
      <DevPhoneStatus status={phone.status} color={color} />
    </View>
  );
}

function PhoneNumberForm({ phone, color, errorColor }: FormProps) {
  const hasFailed = phone.status === 'failed_verification';
  return (
    <>
      {phone.refusal && <Text style={[styles.message, { color }]}>{phone.refusal}</Text>}
      <TextField
        label="YOUR PHONE NUMBER"
        testID="Enter Phone Number"
        placeholder="(000) 000-0000"
        value={phone.numberText}
        onChangeText={phone.typeNumber}
        editable={!phone.isSending}
        error={phone.errors.phone_number}
        keyboardType="phone-pad"
        autoComplete="tel"
        returnKeyType="done"
        onSubmitEditing={hasFailed ? undefined : phone.sendCode}
        textColor={color}
        errorColor={errorColor}
        style={styles.centred}
      />
      {phone.number === '' && !hasFailed ? (
        <View>
          <Text style={[styles.note, { color }]}>No VoIP numbers allowed. SMS required.</Text>
          <Text style={[styles.note, { color }]}>Charges may apply.</Text>
        </View>
      ) : (
        <AwesomeButton
          text={hasFailed ? 'Contact Customer Support' : 'Text Me A Confirmation Code'}
          loading={phone.isSending}
          onPress={hasFailed ? askSupport : phone.sendCode}
        />
      )}
      {!hasFailed && <Link text="I have a code to enter" color={color} onPress={phone.hasCode} />}
    </>
  );
}

interface CodeFormProps extends FormProps {
  isInModal: boolean;
  title: ReactNode;
}

function ConfirmationCodeForm({ phone, color, errorColor, isInModal, title }: CodeFormProps) {
  const [isMissing, setIsMissing] = useState(false);
  const buttonType = Colors.programButtonType();
  const options = [
    {
      text: 'Re-enter Phone Number',
      buttonType,
      theme: 'primary',
      onPress: phone.reenterNumber,
    },
    { text: 'Resend Code', buttonType, theme: 'primary', onPress: phone.sendCode },
    {
      text: 'Contact Customer Support',
      buttonType: 'gray',
      theme: 'decline',
      onPress: askSupport,
      skipClose: true,
    },
  ];

  if (isMissing) {
    return (
      <>
        <Text role="heading" style={[styles.title, { color }]}>
          {missingCode.title}
        </Text>
        <Text style={[styles.message, { color }]}>{missingCode.subtitle}</Text>
        {options.map(({ text, buttonType, onPress, skipClose }) => (
          <Button
            key={text}
            text={text}
            buttonType={buttonType}
            style={styles.option}
            onPress={() => {
              onPress();
              if (!skipClose) setIsMissing(false);
            }}
          />
        ))}
        <Link text="I have a code to enter" color={color} onPress={() => setIsMissing(false)} />
      </>
    );
  }
  return (
    <>
      {title}
      <CodeField
        label="CONFIRMATION CODE"
        testID="Confirmation Code"
        value={phone.code}
        onChangeText={phone.typeCode}
        error={phone.errors.confirmation_code}
        onSubmitEditing={phone.confirmCode}
        textColor={color}
        errorColor={errorColor}
        style={styles.centred}
      />
      <AwesomeButton text="Confirm My Account" onPress={phone.confirmCode} />
      <Link
        text="I didn't receive a code"
        color={color}
        onPress={() =>
          isInModal
            ? setIsMissing(true)
            : Lib.Modals.component(<OptionsModal {...missingCode} options={options} />)
        }
      />
    </>
  );
}

const ConfirmMergeForm = ({ phone, color, errorColor }: FormProps) => (
  <>
    <Text style={[styles.message, { color }]}>
      Please enter the last name of the previous account holder to merge accounts, otherwise, please
      enter a new phone number.
    </Text>
    <TextField
      label="LAST NAME"
      testID="Confirm Last Name"
      onChangeText={phone.typeLastName}
      error={phone.errors.last_name}
      autoCorrect={false}
      autoCapitalize="words"
      returnKeyType="done"
      onSubmitEditing={phone.confirmMerge}
      textColor={color}
      errorColor={errorColor}
      style={styles.centred}
    />
    <AwesomeButton text="Merge Accounts" loading={phone.isMerging} onPress={phone.confirmMerge} />
    <Link text="Re-enter Phone Number" color={color} onPress={phone.reenterNumber} />
  </>
);

interface LinkProps {
  text: string;
  color: string;
  onPress: () => void;
}

const Link = ({ text, color, onPress }: LinkProps) => (
  <Text style={[styles.link, { color }]} onPress={onPress}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  // The form is as wide as its buttons.
  form: {
    width: '100%',
    maxWidth: Dimensions.SCREEN_WIDTH - 60,
    alignSelf: 'center',
    paddingBottom: 15,
  },
  title: { marginVertical: 15, fontSize: 22, fontWeight: 'bold', textAlign: 'center' },
  message: { marginBottom: 10, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  centred: { textAlign: 'center' },
  note: { fontSize: 12, lineHeight: 18, textAlign: 'center' },
  option: { alignSelf: 'stretch', height: 45, marginTop: 15 },
  link: {
    padding: 12,
    fontSize: 14,
    fontWeight: 'bold',
    textAlign: 'center',
    textDecorationLine: 'underline',
  },
  status: { marginVertical: 60, fontSize: 18, lineHeight: 26, textAlign: 'center' },
});
