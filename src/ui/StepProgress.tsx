import { Platform, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Dimensions } from './Dimensions';
import { Ion } from './icons/Ion';
import { Text } from './Text';

export interface StepProgressProps {
  /** Each step has a dot, with its points above it. */
  steps?: readonly { title?: string; points?: string }[];
  /** Only the length is used: so many steps are completed. */
  completed?: readonly unknown[];
  /** The width of the line. The default is that of the screen minus `padding`. */
  width?: number;
  padding?: number;
}

/** Numbered steps on a line that fills as they are completed. */
export function StepProgress({
  steps = [],
  completed = [],
  padding = 40,
  width = Dimensions.SCREEN_WIDTH - padding,
}: StepProgressProps) {
  const done = Math.min(completed.length, steps.length);
  const percent = steps.length ? (done / steps.length) * 100 : 0;
  const hasLabels = steps.some(({ title, points }) => title || points);
  return (
    <View testID="StepProgress Bar" style={{ width }}>
      <View style={[styles.track, !hasLabels && styles.bareTrack]}>
        <View style={[styles.fill, { width: `${percent}%` }]} />
      </View>
      <View style={[styles.steps, !hasLabels && styles.bareSteps]}>
        {steps.map(({ title, points }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: steps have no other identity
          <View key={index} style={styles.step}>
            {hasLabels && (
              <>
                <Text style={styles.title}>{title ?? ' '}</Text>
                <Text style={styles.points}>{points ?? ' '}</Text>
              </>
            )}
            <View testID="StepProgress Step" style={[styles.dot, index < done && styles.done]}>
              {index < done ? (
                <View testID={`check${index}`}>
                  <Ion name="ios-checkmark" size={30} color="white" />
                </View>
              ) : (
                <Text style={styles.number}>{index + 1}</Text>
              )}
            </View>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 7, marginTop: 100, borderRadius: 5, backgroundColor: '#ddd' },
  fill: { height: 7, borderRadius: 5, backgroundColor: Colors.blue },
  steps: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    // The line is behind the middle of the dots.
    marginTop: Platform.OS === 'ios' ? -60 : -70,
  },
  // Without labels, the dots need less space above.
  bareTrack: { marginTop: 30 },
  bareSteps: { marginTop: -36 },
  step: { flex: 1, alignItems: 'center' },
  title: { fontWeight: 'bold', textAlign: 'center' },
  points: { fontSize: 12, textAlign: 'center' },
  dot: {
    width: 45,
    height: 45,
    marginTop: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 7,
    borderColor: '#ddd',
    borderRadius: 23,
    backgroundColor: 'white',
  },
  done: { borderColor: Colors.blue, backgroundColor: Colors.green },
  number: { color: Colors.gray6, fontSize: 17 },
});
