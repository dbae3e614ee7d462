import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Colors } from '../../account/Colors';
import { formatNumber } from '../../lib/points';

const steps = 12;
const stepTime = 30;

/**
 * The member's points, in the phone's own font, which the width goes by. A new balance is counted up
 * to, so that the member sees it grow.
 */
export function PointsTicker({ points }: { points: number }) {
  const [shown, setShown] = useState(points);

  useEffect(() => {
    if (shown === points) return;
    const step = Math.ceil(Math.abs(points - shown) / steps) * Math.sign(points - shown);
    const isLast = Math.abs(points - shown) <= Math.abs(step);
    const timer = setTimeout(() => setShown(isLast ? points : shown + step), stepTime);
    return () => clearTimeout(timer);
  }, [points, shown]);

  // What counts down to a smaller balance needs more room on its way.
  const widest = Math.max(points, shown);
  const width = widest < 100 ? 50 : 11.5 * formatNumber(widest).length;
  return (
    <Text
      testID="Toolbar PointsTicker"
      allowFontScaling={false}
      numberOfLines={1}
      style={[styles.points, { width, color: Colors.getGold() }]}
    >
      {formatNumber(shown)}
    </Text>
  );
}

const styles = StyleSheet.create({
  points: { fontSize: 20, fontWeight: 'bold', textAlign: 'right' },
});
