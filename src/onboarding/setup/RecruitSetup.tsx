/*
 * Asks for a first name and a yes or no, sends the answer and moves the setup on. A yes needs a
 * valid name and a no needs none, but both go through finish, which takes one answer at a time,
 * tracks it, waits for the request up to a limit and then calls finishStep. The stored answer is
 * both the lock against a second choice and the source of the button's saving state.
 */
import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { FormValidator } from '../../lib/FormValidator';
import { Lib } from '../../lib/Lib';
import { withTimeout } from '../../lib/time/withTimeout';
import { useViewed } from '../../lib/tracking/useViewed';
import { replayClass } from '../../platform/sessionReplay';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { fontFamily } from '../../ui/font';
import { insetShadow } from '../../ui/insetShadow';
import { Text } from '../../ui/Text';
import { finishStep, type StepProps } from './finishStep';
import { SetupStep } from './SetupStep';
import { SkipLink } from './SkipLink';
import { trackOnce } from './trackOnce';

/**
 * In milliseconds. It covers the whole send function, so after a yes the request and the reload of
 * the member share these ten seconds.
 */
const timeout = 10_000;
/**
 * Milliseconds from the input's loss of focus to the scroll to the end of the page. The page may
 * be gone by then, which is why the scroll goes through an optional call.
 */
const keyboardTime = 100;
const validator = new FormValidator({ requiredFields: ['first_name'] });

/** The setup step that asks whether the friend who invited the member can see their name and progress. */
export function RecruitSetup(props: StepProps) {
  const [name, setName] = useState('');
  const [error, setError] = useState<string | null>(null);
  // Undefined while the question is open. A choice stays here until finishStep calls release.
  const [answer, setAnswer] = useState<'accepted' | 'declined'>();
  const page = useRef<ScrollView>(null);
  // The name may be missing or empty, and the texts then say "them" and "your friend".
  const { af_referrer_name: friend } = Lib.AppsFlyer.installData();
  useViewed('recruit_setup_viewed');

  /** Ends the step even when the request fails, because sharing is optional. */
  const finish = async (choice: 'accepted' | 'declined', send: () => Promise<unknown>) => {
    // The skip link is not disabled during a request, so this check is what keeps the first choice
    // and prevents a second request and event.
    if (answer) return;
    setAnswer(choice);
    trackOnce(`recruit_setup_${choice}`);
    // The result is not used: the setup goes on in the same way after a reply and after the limit.
    await withTimeout(send(), timeout);
    // Without release, a step that stays on the screen would go on ignoring answers.
    finishStep(props, { release: () => setAnswer(undefined) });
  };
  const share = () => {
    const message = validator.check('first_name', name);
    // Set before the return, so that a valid name also clears the message of the former attempt.
    setError(message);
    if (message) return;
    finish('accepted', async () => {
      await Lib.Recruit.sharePermission(true, name);
      // Waits for sharePermission, so that the reload cannot overtake the answer.
      await Lib.Member.load();
    });
  };
  // Skips the check of the name, so a member can decline with an empty field.
  const decline = () => finish('declined', () => Lib.Recruit.sharePermission(false));

  // While a refusal is being sent, the button keeps its normal look, and finish ignores a press on
  // it.
  const isSaving = answer === 'accepted';
  return (
    <SetupStep title="WELL, HELLO!" ref={page} testID="RecruitSetup">
      <Text
        style={[styles.question, Theme.textShadow(), { color: Theme.text('sub') }]}
        {...replayClass('fs-mask')}
      >
        Lets let {friend || 'them'} know you're here! What name would you like to use?
      </Text>
      <View
        style={[
          styles.box,
          insetShadow,
          { backgroundColor: Theme.isDefault() ? Colors.gpGray : Colors.offWhite },
        ]}
      >
        <TextInput
          aria-label="First name"
          allowFontScaling={false}
          autoCapitalize="words"
          autoComplete="given-name"
          value={name}
          onChangeText={setName}
          onBlur={() => setTimeout(() => page.current?.scrollToEnd(), keyboardTime)}
          style={styles.input}
          {...replayClass('fs-mask')}
        />
      </View>
      <Text
        role={error ? 'alert' : undefined}
        style={[styles.error, { color: Theme.contrastColor(true, Colors.ggGreen) }]}
      >
        {error}
      </Text>
      <Text style={[styles.note, { color: Theme.text('sub') }]} {...replayClass('fs-mask')}>
        We'll share your name and progress to your first gift card with {friend || 'your friend'}{' '}
        but no one else!
      </Text>
      <AwesomeButton
        text={isSaving ? 'Saving' : "Let's Go!"}
        loading={isSaving}
        disabled={isSaving}
        containerStyle={styles.button}
        onPress={share}
      />
      <SkipLink text="No Thanks." onPress={decline} />
    </SetupStep>
  );
}

/**
 * Shared by the question and the box. A screen of 375 gives 315, which leaves 30 on each side when
 * centred.
 */
const width = Dimensions.SCREEN_WIDTH - 60;

const styles = StyleSheet.create({
  question: { width, fontSize: 24, lineHeight: 32, fontWeight: 'bold', textAlign: 'center' },
  box: {
    width,
    height: 65,
    marginTop: 15,
    borderWidth: 1,
    borderColor: Colors.lightGray,
    borderRadius: 7,
  },
  input: {
    flex: 1,
    paddingHorizontal: 10,
    color: Colors.gray,
    fontFamily,
    fontSize: 42,
    fontWeight: 'bold',
    textAlign: 'center',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  error: { minHeight: 20, marginTop: 8, fontSize: 14, fontWeight: 'bold', textAlign: 'center' },
  note: {
    maxWidth: 0.75 * Dimensions.SCREEN_WIDTH,
    marginTop: 5,
    fontSize: 14,
    lineHeight: 21,
    textAlign: 'center',
  },
  button: { marginTop: 40, marginBottom: 20 },
});
