import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { Lib } from '../lib/Lib';
import { noResponseText } from '../lib/server/response';
import { Button } from '../ui/Button';
import { RERiri } from '../ui/icons/RERiri';
import { Loader } from '../ui/Loader';
import { Text } from '../ui/Text';
import { TextField } from '../ui/TextField';
import { Colors } from './Colors';
import { FormScreen } from './FormScreen';
import { ResetPasswordService } from './ResetPasswordService';

interface Props {
  /** The token from the link in the e-mail. It expires after a while. */
  token: string;
}

const goToSignin = () => Lib.Router.goto('signin');

/** Lets the member choose a new password. The link in the password e-mail opens this screen. */
export function ResetPasswordForm({ token }: Props) {
  const [state, setState] = useState<'validating' | 'found' | 'failed' | 'noResponse'>(
    'validating',
  );
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const [isSending, setIsSending] = useState(false);
  const confirmationField = useRef<TextInput>(null);

  const validate = useCallback(async () => {
    setState('validating');
    const player = await ResetPasswordService.find(token);
    if (player) setState('found');
    else setState(player === null ? 'failed' : 'noResponse');
  }, [token]);
  useEffect(() => {
    validate();
  }, [validate]);

  if (state === 'failed') {
    const text = "Can't reset password, try again from login.";
    return <Failure text={text} token={token} cta="Start Over" onPress={goToSignin} />;
  }
  if (state === 'noResponse') {
    return <Failure text={noResponseText} token={token} cta="Try Again" onPress={validate} />;
  }
  if (state === 'validating') return <Loader text="Validating Token..." />;

  const submit = async () => {
    // The token works only once, so a second request would be refused.
    if (isSending) return;
    setIsSending(true);
    if (await ResetPasswordService.reset(token, password, confirmation)) goToSignin();
    else setIsSending(false);
  };
  return (
    <FormScreen>
      <Text role="heading" style={styles.headline}>
        Reset Your Password
      </Text>
      <TextField
        label="New Password"
        value={password}
        onChangeText={setPassword}
        secureTextEntry
        autoComplete="new-password"
        autoCapitalize="none"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => confirmationField.current?.focus()}
        textColor={Colors.textBase}
      />
      <TextField
        ref={confirmationField}
        label="Re-Type Password"
        value={confirmation}
        onChangeText={setConfirmation}
        secureTextEntry
        autoComplete="new-password"
        autoCapitalize="none"
        returnKeyType="done"
        onSubmitEditing={submit}
        textColor={Colors.textBase}
      />
      <Button buttonType="blue" text="Reset Password" disabled={isSending} onPress={submit} />
    </FormScreen>
  );
}

interface FailureProps extends Props {
  text: string;
  cta: string;
  onPress: () => void;
}

const Failure = ({ text, token, cta, onPress }: FailureProps) => (
  <FormScreen>
    <View style={styles.failure}>
      <RERiri name="flag" size={100} color={Colors.gray6} />
      <Text style={styles.explanation}>{text}</Text>
      {Lib.Member.isDeveloper() && <Text>token: {token}</Text>}
    </View>
    <Button buttonType="blue" text={cta} onPress={onPress} />
  </FormScreen>
);

const styles = StyleSheet.create({
  headline: { marginVertical: 15, fontSize: 24, fontWeight: 'bold', textAlign: 'center' },
  failure: { alignItems: 'center', marginTop: 60 },
  explanation: { marginVertical: 20, fontSize: 16, textAlign: 'center' },
});
