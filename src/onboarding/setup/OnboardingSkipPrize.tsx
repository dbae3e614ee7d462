/*
 * Sends the choice to skip the first reward and goes to the home page once the outcome holds a
 * member. The button's handler drives this: it locks the button, waits for skipFirstReward within
 * a time limit, and then either shows an alert and stays, or leaves.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { useIsMounted } from '../../lib/rendering/useIsMounted';
import { noResponseText } from '../../lib/server/response';
import { withTimeout } from '../../lib/time/withTimeout';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { SVG } from '../../ui/icons/SVG';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import { skipFirstReward } from './skipFirstReward';
import { TwoTones } from './TwoTones';
import { useLeaveIfDone } from './useLeaveIfDone';

interface Props {
  /** True when a developer has opened the screen to look at it. */
  fromMenu?: boolean;
}

/**
 * In milliseconds. It limits how long a request can keep the button locked.
 */
const timeout = 10_000;

/** Confirms that the member keeps their points instead of ordering the first gift card. */
export function OnboardingSkipPrize({ fromMenu }: Props) {
  const [isSending, setSending] = useState(false);
  const isMounted = useIsMounted();
  useLeaveIfDone(fromMenu);

  const confirm = async () => {
    // Set before the request, because it disables the button and a second press must not send the
    // choice again.
    setSending(true);
    const outcome = await withTimeout(skipFirstReward(), timeout);
    // The member may have left during the wait of up to ten seconds. Without this check, an alert
    // or a jump to the home page would interrupt them on another screen.
    if (!isMounted.current) return;
    // Comes before the outcome is examined, so that the button can be pressed again after an
    // error.
    setSending(false);
    // Covers a missing outcome as well as one without a member. An empty reason falls back to the
    // general text.
    if (!outcome?.member) {
      Lib.Modals.alert(outcome?.reason || noResponseText, 'Error');
      return;
    }
    // Reached only with a member in the outcome, so a failed attempt neither leaves the screen nor
    // deletes the cache.
    Lib.Router.goHome();
    Lib.DozovErirManager.deleteCache();
  };

  return (
    <Page>
      <View style={styles.disc}>
        <SVG name="check_circle" size={90} fills={Colors.ggGreen} />
      </View>
      <TwoTones first="SOUNDS" second="GOOD" />
      <Text style={[styles.text, Theme.textShadow(), { color: Theme.text() }]}>
        You'll keep your points!
      </Text>
      <Text style={[styles.note, { color: Theme.text('sub') }]}>
        You'll still be able to redeem your points anytime for the reward of your choosing.
      </Text>
      <AwesomeButton text="Go Home" loading={isSending} disabled={isSending} onPress={confirm} />
    </Page>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: 87,
    height: 87,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 65,
    marginBottom: 20,
    backgroundColor: 'white',
    borderRadius: 45,
  },
  text: { fontSize: 24, lineHeight: 32, textAlign: 'center' },
  note: {
    maxWidth: '80%',
    marginVertical: 15,
    fontSize: 14,
    fontWeight: 'bold',
    lineHeight: 20,
    textAlign: 'center',
  },
});
