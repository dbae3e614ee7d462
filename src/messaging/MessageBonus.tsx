import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { formatNumber, toPoints } from '../lib/records/points';
import { hasEnded } from '../lib/time/hasEnded';
import type { BonusRecord } from '../rewards/records';
import { BonusProgress } from '../ui/BonusProgress';
import { Countdown } from '../ui/Countdown';
import { Text } from '../ui/Text';

interface Props {
  bonus: BonusRecord;
  width: number;
}

/** Shows the bonus of a message with its countdown and the member's progress. */
export function MessageBonus({ bonus, width }: Props) {
  const { id, completed_at, expires_at, event_counter } = bonus;
  // A bonus that is a prize has no points.
  const value = toPoints(bonus.points);
  const points = value > 0 && `+${formatNumber(value)}`;

  if (completed_at) {
    return (
      <View style={[styles.bar, { backgroundColor: Colors.readableBackground(Colors.green) }]}>
        <Text style={[styles.label, styles.white]}>BONUS COMPLETED:</Text>
        {points && <Text style={[styles.text, styles.white]}>{points} POINTS</Text>}
      </View>
    );
  }
  if (hasEnded(expires_at)) {
    return (
      <View style={[styles.bar, { backgroundColor: Colors.gray6 }]}>
        <Text style={[styles.label, styles.white]}>BONUS EXPIRED</Text>
      </View>
    );
  }
  return (
    <>
      <View style={[styles.bar, { backgroundColor: Colors.getGold() }]}>
        <Text style={styles.label}>BONUS:</Text>
        {points && <Text style={styles.text}>{points} points</Text>}
        {expires_at && <Countdown key={expires_at} end_at={expires_at} style={styles.text} />}
      </View>
      {id && (
        <BonusProgress key={`${id}/${event_counter}`} bonus={{ ...bonus, id }} width={width - 40} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 10,
  },
  label: { color: Colors.brown, fontSize: 16, fontWeight: 'bold' },
  text: { color: Colors.brown, fontSize: 16 },
  white: { color: 'white' },
});
