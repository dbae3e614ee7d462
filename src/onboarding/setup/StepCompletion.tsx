import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { formatNumber, toPoints } from '../../lib/points';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { ConfettiCannon } from '../../ui/ConfettiCannon';
import { Dimensions } from '../../ui/Dimensions';
import { SVG } from '../../ui/icons/SVG';
import { Page } from '../../ui/Page';
import { Text } from '../../ui/Text';
import { FadeIn } from './FadeIn';
import { goOn } from './finishStep';
import { usePassed } from './usePassed';

interface Props {
  title?: string;
  points?: number;
  callToAction?: string;
  /** The step of the setup that led here. */
  source?: string;
  /** It ends the setup. Otherwise it tells of a step of the onboarding, over the main app. */
  fromRoot?: boolean;
}

/** Celebrates what the member has done, and their points. */
export function StepCompletion({
  title = 'Step 0',
  points = 0,
  callToAction = 'Continue On',
  source = '',
  fromRoot,
}: Props) {
  const isSetup = fromRoot === true;
  const isReady = usePassed(1000);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    if (isSetup) Lib.Event.track('player_setup_completion_viewed', { source });
    Lib.Member.load();
  }, []);

  const proceed = () => {
    if (!isSetup) {
      Lib.Router.goHome();
      return;
    }
    Lib.Event.track('player_setup_completion_pressed', { source });
    goOn({ fromRoot });
  };

  const shadow = Theme.textShadow();
  const text = [styles.text, shadow, { color: Theme.text() }];
  return (
    <View style={styles.screen}>
      <Page>
        <SVG name="star" size={140} shadow shadowElevation={7} style={styles.star} />
        <View role="heading" aria-label={title}>
          <Text style={[styles.title, shadow, { color: Theme.text() }]}>{title}</Text>
          {title !== 'Great start!' && (
            <Text
              style={[
                styles.title,
                shadow,
                { color: Theme.text(Theme.isDefault() ? 'contrast' : 'title') },
              ]}
            >
              COMPLETE!
            </Text>
          )}
        </View>
        <Text style={[text, styles.earned]}>
          You've earned{' '}
          <Text style={[text, styles.points, { color: Colors.getGold() }]}>
            {formatNumber(toPoints(points))} points
          </Text>
        </Text>
        <Text style={text}>towards your first gift card!</Text>
        <View style={styles.button}>
          <FadeIn isShown={isReady}>
            <AwesomeButton text={callToAction} onPress={proceed} />
          </FadeIn>
        </View>
      </Page>
      <ConfettiCannon />
    </View>
  );
}

const { SCREEN_HEIGHT, SCREEN_SIZE } = Dimensions;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  star: { marginTop: SCREEN_HEIGHT / (SCREEN_SIZE === 'small' ? 12 : 8), marginBottom: 30 },
  title: { fontSize: 40, fontWeight: 'bold', textAlign: 'center' },
  earned: { marginTop: 15 },
  text: { fontSize: 24, lineHeight: 32, textAlign: 'center' },
  points: { fontWeight: 'bold' },
  button: { marginTop: 20 },
});
