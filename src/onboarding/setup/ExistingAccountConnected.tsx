import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { usePolling } from '../../lib/server/usePolling';
import { Dimensions } from '../../ui/Dimensions';
import { Page } from '../../ui/Page';
import { ProgressBar } from '../../ui/ProgressBar';
import { Text } from '../../ui/Text';
import { finishStep, type StepProps } from './finishStep';
import { TwoTones } from './TwoTones';

/** Loads the account that was just connected before the setup goes on, so that no answers are mixed up. */
export function ExistingAccountConnected(props: StepProps) {
  const [isLoaded, setLoaded] = useState(false);
  usePolling(!isLoaded, async () => {
    if (await Lib.Member.load()) setLoaded(true);
  });
  const [progress, setProgress] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the step ends only once
  useEffect(() => {
    if (!isLoaded) return;
    let percent = 0;
    const timer = setInterval(() => {
      percent += 1;
      setProgress(percent);
      if (percent < 100) return;
      clearInterval(timer);
      finishStep(props, { wait: 1000 });
    }, 25);
    return () => clearInterval(timer);
  }, [isLoaded]);

  return (
    <Page testID="ExistingAccountFlow">
      <TwoTones first="ACCOUNT" second="CONNECTED" />
      <Text style={[styles.text, { color: Theme.text() }]}>
        Please wait while we prepare your app experience.
      </Text>
      <ProgressBar
        testID="EA ProgressBar"
        percent={progress}
        backgroundColor={Colors.offWhite}
        style={styles.bar}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  text: { marginVertical: 20, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  bar: { width: Dimensions.SCREEN_WIDTH / 2 },
});
