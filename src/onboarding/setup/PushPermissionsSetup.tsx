/*
 * Offers notifications with their advantages and ends the step whichever way the member decides.
 * Both handlers lead to finish, which hands over to finishStep: allow asks and rewards first,
 * while skip records the refusal. Lib.Push knows whether the permission is denied already, and
 * then the button merely leads on, without points or a skip link.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { useViewed } from '../../lib/tracking/useViewed';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { SVG } from '../../ui/icons/SVG';
import { Text } from '../../ui/Text';
import { earnPermission, hasEarnedPermission } from './earnPermission';
import { finishStep, type StepProps } from './finishStep';
import { SetupStep } from './SetupStep';
import { SkipLink } from './SkipLink';
import { trackOnce } from './trackOnce';

const reward = 3000;
/**
 * Goes to both earnPermission and hasEarnedPermission. The two calls need the same text, or the
 * button could offer points that were already earned.
 */
const notes = 'Enabled push permissions';
const source = 'push_permissions_setup';
const advantages = [
  'Special offers just for you',
  'Opportunities to earn bonus points',
  'Responses from customer support',
];

/** The setup step that asks for notifications and pays for them. */
export function PushPermissionsSetup(props: StepProps) {
  const { Push } = Lib;
  const [isAsking, setAsking] = useState(false);
  useViewed(`${source}_viewed`);

  // The wait is passed on to finishStep, and release lets it unlock the button that allow has
  // locked.
  const finish = (wait = 0) => finishStep(props, { wait, source, release: () => setAsking(false) });
  const allow = async () => {
    // After a denial the button reads "Next", so the step ends without a question, points or an
    // accepted event.
    if (Push.deniedPermissions) {
      finish();
      return;
    }
    trackOnce(`${source}_accepted`);
    // Disables the button while the question is open, so that a second press cannot ask again.
    setAsking(true);
    const isAllowed = await Push.ask();
    if (isAllowed) earnPermission(reward, notes);
    // The step stays for another 1500 after a granted permission, and a refusal moves on with 0.
    finish(isAllowed ? 1500 : 0);
  };
  const skip = () => {
    Push.skip();
    trackOnce(`${source}_declined`);
    finish();
  };

  // Read from the shared service and not kept in state, so a change shows at the next render, such
  // as the one that setAsking causes.
  const isDenied = Push.deniedPermissions;
  return (
    <SetupStep title="Get notified." testID="PushPermissionsSetup">
      <View style={styles.advantages}>
        {advantages.map((text) => (
          <View key={text} style={styles.advantage}>
            <SVG name="check_circle" size={25} fills={Theme.contrastColor()} />
            <Text style={[styles.text, Theme.textShadow(), { color: Theme.text() }]}>{text}</Text>
          </View>
        ))}
      </View>
      <AwesomeButton
        text={isDenied ? 'Next' : 'Allow Notifications'}
        points={isDenied || hasEarnedPermission(notes) ? 0 : reward}
        disabled={isAsking}
        containerStyle={styles.button}
        onPress={allow}
      />
      {!isDenied && <SkipLink text="Skip, I don't want notifications" onPress={skip} />}
    </SetupStep>
  );
}

const styles = StyleSheet.create({
  advantages: { gap: 15, marginTop: 25 },
  advantage: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { flexShrink: 1, fontSize: 16 },
  button: { marginTop: 30, marginBottom: 20 },
});
