import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { formatNumber, toPoints } from '../../lib/records/points';
import { useViewed } from '../../lib/tracking/useViewed';
import { Text } from '../../ui/Text';
import { Celebration } from './Celebration';
import { openNextStep } from './finishStep';

interface Props {
  title?: string;
  /** The points for the step. At the end of the setup, all points of the member are shown instead. */
  points?: number;
  callToAction?: string;
  /** The last step of the setup. */
  source?: string;
  /** True at the end of the setup. Otherwise the screen celebrates an onboarding step in the main app. */
  fromRoot?: boolean;
}

/** Celebrates a completed step and the member's points. */
export function StepCompletion({
  title = 'Step 0',
  points = 0,
  callToAction = 'Continue On',
  source = '',
  fromRoot,
}: Props) {
  const isSetup = fromRoot === true;
  useViewed(isSetup ? 'player_setup_completion_viewed' : undefined, { source });
  useEffect(() => {
    Lib.Member.load();
  }, []);

  const proceed = () => {
    if (!isSetup) {
      Lib.Router.closeAnnouncement();
      return;
    }
    Lib.Event.track('player_setup_completion_pressed', { source });
    openNextStep({ fromRoot });
  };

  const shadow = Theme.textShadow();
  const text = [styles.text, shadow, { color: Theme.text() }];
  return (
    <Celebration callToAction={callToAction} onPress={proceed}>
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
        <Text style={[text, styles.points, { color: Theme.gold() }]}>
          {formatNumber(toPoints(isSetup ? Lib.Member.current.points : points))} points
        </Text>
      </Text>
      <Text style={text}>towards your first gift card!</Text>
    </Celebration>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 40, fontWeight: 'bold', textAlign: 'center' },
  earned: { marginTop: 15 },
  text: { fontSize: 24, lineHeight: 32, textAlign: 'center' },
  points: { fontWeight: 'bold' },
});
