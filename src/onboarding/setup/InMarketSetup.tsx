import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Assets } from '../../account/Assets';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import type { PermissionResult } from '../../lib/phone/PermissionsHelper';
import { formatNumber } from '../../lib/records/points';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { InstructionCarousel } from '../../ui/InstructionCarousel';
import { Text } from '../../ui/Text';
import { finishStep, type StepProps } from './finishStep';
import { SetupStep } from './SetupStep';
import { SkipLink } from './SkipLink';

const source = 'inmarket_setup';

/** Offers points for access to the phone's location. Newer versions of Android ask for it in two steps. */
export function InMarketSetup(props: StepProps) {
  const { Event, InMarketManager } = Lib;
  const [status, setStatus] = useState<PermissionResult>();
  const [background, setBackground] = useState<PermissionResult>();
  const [hasAsked, setAsked] = useState(false);
  const [isAsking, setAsking] = useState(false);
  useEffect(() => {
    Event.track(`${source}_viewed`);
    InMarketManager.checkPermission('location').then(setStatus);
    InMarketManager.checkPermission('background_location').then(setBackground);
  }, []);

  const hasSecondStep = InMarketManager.requiresBackgroundAccess();
  const kind = hasSecondStep && status === 'granted' ? 'background_location' : 'location';
  const isSecondStep = kind === 'background_location' && hasAsked;
  // There are no points for a permission that the phone doesn't ask for any more.
  const { [kind]: current = 'denied' } = { location: status, background_location: background };
  const points = current === 'denied' ? InMarketManager.getLocationPoints(kind) : 0;

  const finish = (wait: number) =>
    finishStep(props, { wait, source, release: () => setAsking(false) });
  const ask = async () => {
    Event.track('inmarket_accepted');
    setAsking(true);
    const answer = await InMarketManager.requestPermission(kind);
    if (kind === 'location') setStatus(answer);
    const isFinal =
      kind === 'background_location' && (answer === 'granted' || answer === 'blocked');
    if (hasSecondStep && !isFinal) {
      const current = await InMarketManager.checkPermission('background_location');
      setBackground(current);
      setAsked(true);
      if (current !== 'granted') {
        setAsking(false);
        return;
      }
    }
    finish(answer === 'granted' ? 2000 : 1500);
  };
  const decline = () => {
    Event.track('inmarket_declined');
    finish(10);
  };

  return (
    <SetupStep testID="InMarketSetup">
      <InstructionCarousel
        picture={Assets.inmarketInstructions}
        event="inmarket_instructions_viewed"
        activeColor={Theme.contrastColor()}
        inactiveColor={Theme.text()}
      />
      <Text role="heading" style={[styles.title, textStyle()]}>
        Get Rewards Faster
      </Text>
      {isSecondStep ? <SecondStep /> : <Offer points={points} />}
      <AwesomeButton
        text={isSecondStep ? 'Enable Background Location' : 'Enable Location'}
        points={points}
        disabled={isAsking}
        containerStyle={styles.button}
        onPress={ask}
      />
      <SkipLink text="No Thanks, I don't want faster rewards" onPress={decline} />
    </SetupStep>
  );
}

const Offer = ({ points }: { points: number }) => (
  <Text style={[styles.text, textStyle()]}>
    Earn points just from viewing special offers when you're near selected locations.
    {points > 0 && (
      <>
        {' '}
        Enable now to <Gold>earn {formatNumber(points)} points!</Gold>
      </>
    )}
  </Text>
);

const SecondStep = () => (
  <Text style={[styles.text, textStyle()]}>
    Looks like your phone requires one more step to fully take advantage of these bonus point
    opportunities. Select "<Text style={[styles.bold, styles.underlined]}>Allow in settings</Text>"
    in the permissions prompt, then select "<Text style={styles.bold}>Allow all the time</Text>" to
    earn <Gold>even more points!</Gold>
  </Text>
);

const Gold = ({ children }: { children: ReactNode }) => (
  <Text style={[styles.bold, { color: Theme.gold() }]}>{children}</Text>
);

const textStyle = () => [Theme.textShadow(), { color: Theme.text() }];

const styles = StyleSheet.create({
  title: { fontSize: 32, fontWeight: 'bold', textAlign: 'center' },
  text: { marginTop: 10, marginHorizontal: 30, fontSize: 16, lineHeight: 24, textAlign: 'center' },
  bold: { fontSize: 16, fontWeight: 'bold' },
  underlined: { textDecorationLine: 'underline' },
  button: { marginVertical: 20 },
});
