import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CodeField } from '../../account/CodeField';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import { TextField } from '../../ui/TextField';
import { ExistingAccountConnected } from './ExistingAccountConnected';
import { finishStep, type StepProps } from './finishStep';
import { SkipLink } from './SkipLink';
import { TwoTones } from './TwoTones';
import { useConnection } from './useConnection';

/** Connects an existing account to this phone, with a code that is texted to its phone number. */
export function ExistingAccountFlow(props: StepProps) {
  const [isConnected, setConnected] = useState(false);
  const connect = () => setConnected(true);
  // The account has changed even if the response to the code was lost.
  useTrigger('Member.replaced', connect);

  if (isConnected) return <ExistingAccountConnected {...props} />;
  return <ConnectionForm onConnect={connect} onSkip={() => finishStep(props)} />;
}

interface FormProps {
  onConnect: () => void;
  onSkip: () => void;
}

function ConnectionForm({ onConnect, onSkip }: FormProps) {
  const form = useConnection(onConnect);
  const { isCodeSent, isSending, hasNoAttempts, field } = form;
  const text = { color: Theme.text() };
  const skip = () =>
    Lib.Modals.alertWithCallback(
      "\nLet's finish setting up your account then.",
      "THAT'S OK",
      onSkip,
    );

  return (
    <Page testID="ExistingAccountFlow" style={styles.page}>
      <TwoTones first="YOUR" second="ACCOUNT" />
      <Text style={[styles.text, text]}>Let's get you reconnected to your account.</Text>
      <View style={styles.fields}>
        {isCodeSent ? (
          <>
            <Text style={[styles.title, text]}>We just sent you a text.{'\n'}Enter the code:</Text>
            <CodeField
              {...field('confirmation_code')}
              label="Confirmation Code"
              testID="EA Confirmation Code"
              onSubmitEditing={form.next}
              style={styles.centred}
            />
            <SkipLink text="Resend Code" onPress={form.reenterNumber} />
          </>
        ) : (
          <>
            <TextField
              {...field('phone_number')}
              label="Phone Number"
              testID="EA Phone Number"
              keyboardType="numeric"
              autoComplete="tel"
              style={styles.centred}
            />
            <Text style={[styles.note, text]}>No VoIP numbers allowed. SMS required.</Text>
            <Text style={[styles.note, text]}>Charges may apply.</Text>
            <TextField
              {...field('last_name')}
              label="Last Name"
              testID="EA Last Name"
              autoComplete="family-name"
              autoCorrect={false}
              returnKeyType="done"
              onSubmitEditing={form.next}
              style={styles.centred}
            />
          </>
        )}
      </View>
      <AwesomeButton
        text={hasNoAttempts ? 'Connection Attempts Exceeded' : 'Continue'}
        loading={isSending}
        disabled={hasNoAttempts || isSending}
        onPress={form.next}
        style={styles.button}
      />
      <View style={styles.links}>
        <SkipLink text="I Don't Have An Account Yet" onPress={skip} />
        <SkipLink
          text="Customer Support"
          onPress={() => Lib.Zendesk.startChat('existing_account_flow')}
        />
      </View>
    </Page>
  );
}

const { SCREEN_HEIGHT, SCREEN_WIDTH } = Dimensions;

const styles = StyleSheet.create({
  page: { paddingTop: 30, paddingHorizontal: 40, paddingBottom: SCREEN_HEIGHT < 620 ? 100 : 80 },
  text: { marginTop: 10, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  fields: { alignSelf: 'stretch', alignItems: 'center', marginVertical: 25 },
  title: { fontSize: 18, fontWeight: 'bold', lineHeight: 26, textAlign: 'center' },
  centred: { textAlign: 'center' },
  note: { fontSize: 12, lineHeight: 18, textAlign: 'center' },
  button: { width: SCREEN_WIDTH - 80 },
  links: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end', marginTop: 25 },
});
