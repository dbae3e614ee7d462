import { StyleSheet, View } from 'react-native';
import { Lib } from '../lib/Lib';
import { Button } from '../ui/Button';
import { Text } from '../ui/Text';
import { TextField } from '../ui/TextField';
import { CodeField } from './CodeField';
import { Colors } from './Colors';
import { DevPhoneStatus } from './DevPhoneStatus';
import { usePhoneVerification } from './usePhoneVerification';

interface Props {
  /** Called when the number is verified, and after a merge of accounts. */
  onConfirm?: () => void;
}

interface FormProps {
  phone: ReturnType<typeof usePhoneVerification>;
}

/** A plainer version of `ConfirmPhoneNumber2`, with dark text on a light background. */
export function ConfirmPhoneNumber({ onConfirm }: Props) {
  const finish = (succeeded: boolean) => {
    if (succeeded) onConfirm?.();
  };
  const phone = usePhoneVerification({ onConfirm: finish, onConfirmMerge: finish, lenient: true });

  return (
    <View style={styles.form}>
      {phone.form === 'number' && <PhoneNumberForm phone={phone} />}
      {phone.form === 'code' && <ConfirmationCodeForm phone={phone} />}
      {phone.form === 'merge' && <ConfirmMergeForm phone={phone} />}
      {phone.form === 'status' && <Text style={styles.status}>{phone.statusText}</Text>}
      <DevPhoneStatus status={phone.status} />
    </View>
  );
}

const PhoneNumberForm = ({ phone }: FormProps) => (
  <>
    {phone.refusal && <Text style={styles.message}>{phone.refusal}</Text>}
    <TextField
      label="Cell phone number required*"
      testID="Cell phone number required*"
      help="(No VoIP numbers allowed. SMS required, charges may apply)"
      value={phone.number}
      onChangeText={phone.typeNumber}
      editable={!phone.isSending}
      error={phone.errors.phone_number}
      keyboardType="phone-pad"
      autoComplete="tel"
      returnKeyType="done"
      onSubmitEditing={phone.sendCode}
      textColor={Colors.textBase}
      errorColor={Colors.red}
    />
    <Button buttonType="blue" text="Text me a confirmation code" onPress={phone.sendCode} />
    <Text style={styles.link} onPress={phone.hasCode}>
      I have a code to enter
    </Text>
  </>
);

const ConfirmationCodeForm = ({ phone }: FormProps) => (
  <>
    <Text style={styles.message}>
      We are sending you a text message with a confirmation code. When you receive it, enter it
      below.
    </Text>
    <CodeField
      label="Confirmation Code"
      testID="Confirmation Code"
      placeholder={
        Lib.Member.isDeveloper() ? Lib.Build.get('DEVELOPER_CONFIRMATION_CODE') : undefined
      }
      value={phone.code}
      onChangeText={phone.typeCode}
      error={phone.errors.confirmation_code}
      errorColor={Colors.red}
      onSubmitEditing={phone.confirmCode}
      textColor={Colors.textBase}
    />
    <Button buttonType="blue" text="Confirm my account" onPress={phone.confirmCode} />
    <Text style={styles.link} onPress={phone.reenterNumber}>
      Re-enter Phone Number
    </Text>
  </>
);

const ConfirmMergeForm = ({ phone }: FormProps) => (
  <>
    <Text style={styles.message}>
      Please enter the last name of the previous account holder to merge accounts, otherwise, please
      enter a new phone number.
    </Text>
    <TextField
      label="Last Name"
      testID="Confirm Last Name"
      onChangeText={phone.typeLastName}
      autoCorrect={false}
      autoCapitalize="words"
      returnKeyType="done"
      onSubmitEditing={phone.confirmMerge}
      textColor={Colors.textBase}
    />
    <Button buttonType="blue" text="Merge accounts" onPress={phone.confirmMerge} />
    <Text style={styles.link} onPress={phone.reenterNumber}>
      Re-enter Phone Number
    </Text>
  </>
);

const styles = StyleSheet.create({
  form: { alignSelf: 'stretch' },
  message: { marginBottom: 10, fontSize: 14, lineHeight: 20 },
  link: { paddingVertical: 12, color: Colors.darkened(Colors.blue), textAlign: 'center' },
  status: { marginVertical: 20, textAlign: 'center' },
});
