import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { formatNumber, toPoints } from '../../lib/records/points';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { SVG } from '../../ui/icons/SVG';
import { ModalCard } from '../../ui/ModalCard';
import { Text } from '../../ui/Text';

interface Props {
  /** The points for the move. */
  bonusPoints: number;
  testID?: string;
}

/** Welcomes a member who came from the test app, and skips the first reward for them. */
export function TestAppTransitionModal({ bonusPoints, testID = 'TestAppTransitionModal' }: Props) {
  useEffect(() => {
    Lib.Event.track('test_app_transition_modal_viewed');
    Lib.TestAppMove.skipFirstReward();
  }, []);

  const accept = () => {
    Lib.Event.track('test_app_transition_modal_pressed');
    Lib.Modals.close();
    Lib.Router.goHome();
  };

  const bonus = formatNumber(bonusPoints);
  const missing = Lib.Member.onboardingPoints() - toPoints(Lib.Member.current.points);
  const gold = { color: Theme.gold(true) };
  return (
    <ModalCard
      closeTestID="Close TestAppTransitionModal Button"
      testID={testID}
      onClose={Lib.Router.goHome}
      style={styles.card}
    >
      <SVG name="star_cluster" size={90} />
      <Text style={[styles.points, gold]}>{bonus}</Text>
      <Text style={[styles.unit, gold]}>POINTS</Text>
      <Text role="heading" style={styles.title}>
        Welcome back!
      </Text>
      <Text style={styles.text}>
        Thanks again for using our test app. Here's your
        <Text style={[styles.bold, gold]}> {bonus} points! </Text>
        {missing > 0 && (
          <>
            To get your first $5 gift card,
            <Text style={styles.bold}> earn {formatNumber(missing)} more points </Text>
            by installing apps and doing fun in-app activities!
          </>
        )}
      </Text>
      <AwesomeButton stretch text={`Accept ${bonus} Points`} onPress={accept} />
    </ModalCard>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 25 },
  points: { marginTop: 10, fontSize: 50, lineHeight: 56, fontWeight: 'bold' },
  unit: { fontSize: 18, fontWeight: 'bold' },
  title: { marginVertical: 12, color: Colors.gray, fontSize: 30, fontWeight: 'bold' },
  text: {
    marginBottom: 10,
    color: Colors.gray6,
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
  },
  bold: { color: Colors.gray6, fontSize: 16, fontWeight: 'bold' },
});
