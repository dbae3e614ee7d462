import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Text } from '../ui/Text';

interface Props {
  /** Number of completed steps. */
  completed?: number;
  steps?: readonly { title: string; points: string }[];
  testID?: string;
}

/** Fixed texts. What is paid depends on the setting `daily_goal_bonus`. */
const streak = ['500', '1,000', '1,500', '2,000', '2,500'].map((points, index) => ({
  title: String(index + 1),
  points,
}));

/** Shows the days of a streak on a bar that is filled up to the last completed day. */
export function DailyStepProgress({
  completed = 0,
  steps = streak,
  testID = 'DailyStepProgress',
}: Props) {
  const gold = Colors.getGold();
  const share = completed > 1 ? Math.min(1, (completed - 1) / (steps.length - 1)) : 0;
  const half = `${50 / steps.length}%` as const;
  return (
    <View testID={testID}>
      <View style={[styles.bar, { left: half, right: half }]}>
        <View style={[styles.done, { width: `${100 * share}%`, backgroundColor: gold }]} />
      </View>
      <View style={styles.steps}>
        {steps.map(({ title, points }, index) => {
          const isDone = index < completed;
          return (
            <View key={title} style={styles.step}>
              <View
                style={[styles.dot, isDone && { backgroundColor: gold, borderColor: gold }]}
                testID={`DailyStep${index + 1}${isDone ? ' Complete' : ''}`}
              >
                <Text style={isDone && styles.doneTitle}>{title}</Text>
              </View>
              <Text style={styles.points}>{points}</Text>
            </View>
          );
        })}
      </View>
    </View>
  );
}

const dot = 35;
const bar = 7;

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: (dot - bar) / 2,
    height: bar,
    backgroundColor: '#ddd',
    borderRadius: bar / 2,
  },
  done: { height: bar, borderRadius: bar / 2 },
  steps: { flexDirection: 'row' },
  step: { flex: 1, alignItems: 'center' },
  dot: {
    width: dot,
    height: dot,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
    borderWidth: 3,
    borderColor: '#ddd',
    borderRadius: dot / 2,
  },
  doneTitle: { color: Colors.brown, fontWeight: 'bold' },
  points: { marginTop: 4, color: Colors.gray, fontSize: 10 },
});
