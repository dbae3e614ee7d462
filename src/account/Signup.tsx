import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { Debug } from '../lib/Debug';
import { Lib } from '../lib/Lib';
import { platformName } from '../platform/platformName';
import { Button } from '../ui/Button';
import { SelectField } from '../ui/SelectField';
import { Text } from '../ui/Text';
import { TextField } from '../ui/TextField';
import { AuthHelper } from './AuthHelper';
import { Colors } from './Colors';
import { FormScreen } from './FormScreen';

interface Props {
  /** A message whose call to action runs after the sign-up. */
  message?: Record<string, unknown>;
}

const genders = ['', 'Male', 'Female'].map((gender) => ({ label: gender, value: gender }));
const color = Colors.textBase;

/** The form that adds an e-mail address and a password to the account. */
export function Signup({ message }: Props) {
  const [firstName, setFirstName] = useState('');
  const [lastName, setLastName] = useState('');
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [gender, setGender] = useState('');
  const [feedback, setFeedback] = useState('');
  const [isSending, setIsSending] = useState(false);
  const lastNameField = useRef<TextInput>(null);
  const emailField = useRef<TextInput>(null);
  const passwordField = useRef<TextInput>(null);

  const submit = async () => {
    const missing = !email ? 'Email Address required' : !password ? 'Password required' : '';
    setFeedback(missing);
    if (missing) {
      (email ? passwordField : emailField).current?.focus();
      return;
    }
    if (isSending) return;
    Debug.log('account:signup', '_sendSignup');
    setIsSending(true);
    const player = { first_name: firstName, last_name: lastName, email, password, gender };
    const { error } = await AuthHelper.signup(player);
    setIsSending(false);
    // The member may have opened another screen meanwhile.
    const isHere = Lib.Router.getCurrentRoute() === 'signup';
    if (message) Lib.Message.fireCTA(message);
    else if (!error && isHere) Lib.Router.back();
  };

  return (
    <FormScreen>
      <View style={styles.divider}>
        <View style={styles.line} />
        <Text style={styles.or}>OR</Text>
        <View style={styles.line} />
      </View>
      <View style={styles.row}>
        <TextField
          label="First Name"
          value={firstName}
          onChangeText={setFirstName}
          autoComplete="given-name"
          autoCorrect={false}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => lastNameField.current?.focus()}
          textColor={color}
          containerStyle={styles.half}
        />
        <TextField
          ref={lastNameField}
          label="Last Name"
          value={lastName}
          onChangeText={setLastName}
          autoComplete="family-name"
          autoCorrect={false}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => emailField.current?.focus()}
          textColor={color}
          containerStyle={styles.half}
        />
      </View>
      <TextField
        ref={emailField}
        label="Email Address"
        value={email}
        onChangeText={setEmail}
        keyboardType="email-address"
        autoComplete="email"
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
        textColor={color}
      />
      <TextField
        ref={passwordField}
        label="Password"
        value={password}
        onChangeText={setPassword}
        secureTextEntry
        autoComplete="new-password"
        autoCapitalize="none"
        returnKeyType="done"
        onSubmitEditing={submit}
        textColor={color}
      />
      {platformName === 'ios' && (
        <SelectField
          label="Gender"
          options={genders}
          value={gender}
          onSelect={setGender}
          textColor={color}
        />
      )}
      {feedback !== '' && (
        <Text role="alert" style={styles.feedback}>
          {feedback}
        </Text>
      )}
      {isSending ? (
        <Text style={styles.sending}>Signing Up...</Text>
      ) : (
        <Button buttonType="blue" text="Sign Up with Email" onPress={submit} />
      )}
      <View style={styles.login}>
        <Text>Have an account?</Text>
        <Text style={styles.loginLink} onPress={() => Lib.Router.goto('signin')}>
          Login
        </Text>
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  divider: { flexDirection: 'row', alignItems: 'center', marginBottom: 20 },
  line: { flex: 1, height: 1, backgroundColor: Colors.lightGray },
  or: {
    width: 36,
    height: 36,
    color: Colors.gray6,
    fontSize: 12,
    lineHeight: 34,
    textAlign: 'center',
    borderWidth: 1,
    borderColor: Colors.lightGray,
    borderRadius: 18,
  },
  row: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
  feedback: { marginTop: 10, color: Colors.red, fontWeight: 'bold', textAlign: 'center' },
  sending: { marginTop: 20, fontSize: 16, lineHeight: 54, textAlign: 'center' },
  login: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: 20 },
  loginLink: { padding: 10, color: Colors.darkened(Colors.blue), fontWeight: 'bold' },
});
