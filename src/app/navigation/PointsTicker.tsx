import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { formatNumber } from '../../lib/points';
import { Text } from '../../ui/Text';

const steps = 12;
const stepTime = 30;

/** The member's points. A new balance is counted up to, so that the member sees it grow. */
export function PointsTicker({ points }: { points: number }) {
  const [shown, setShown] = useState(points);

  useEffect(() => {
    if (shown === points) return;
    const step = Math.ceil(Math.abs(points - shown) / steps) * Math.sign(points - shown);
    const isLast = Math.abs(points - shown) <= Math.abs(step);
    const timer = setTimeout(() => setShown(isLast ? points : shown + step), stepTime);
    return () => clearTimeout(timer);
  }, [points, shown]);

  return (
    <Text
      testID="Toolbar PointsTicker"
      numberOfLines={1}
      style={[styles.points, { color: Colors.getGold() }]}
    >
      {formatNumber(shown)}
    </Text>
  );
}

const styles = StyleSheet.create({
  points: {
    minWidth: 36,
    fontSize: 20,
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
    textAlign: 'right',
  },
});
