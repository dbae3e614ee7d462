import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { formatNumber } from '../../lib/records/points';
import { Text } from '../../ui/Text';

const steps = 12;
const stepTime = 30;

/** Shows the member's points, and counts up to a new balance. */
export function PointsTicker({ points }: { points: number }) {
  const [shown, setShown] = useState(points);
  const latest = useRef(points);
  latest.current = shown;

  useEffect(() => {
    const from = latest.current;
    if (from === points) return;
    let step = 0;
    const timer = setInterval(() => {
      step += 1;
      setShown(Math.round(from + ((points - from) * step) / steps));
      if (step === steps) clearInterval(timer);
    }, stepTime);
    return () => clearInterval(timer);
  }, [points]);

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
