/*
 * Draws numbered dots over a grey line and lays a blue line over the start of it. The two show
 * different things: the length of the blue line follows the number of completed entries, while a
 * dot turns blue only if its own step is among them. If just the third of four steps is completed,
 * the line is blue for one step, but the blue dot is the third.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Text } from './Text';

interface Props {
  /**
   * Matched with `includes`, so steps that are objects must be the same references as in `steps`.
   */
  steps?: readonly unknown[];
  /** The completed entries of `steps`. */
  completed?: readonly unknown[];
}

/** Numbered dots on a line. The completed part is blue. */
export function SmallStepProgress({ steps = [], completed = [] }: Props) {
  // Each step takes 42 points, 32 for the dot and 10 of space, so four steps make a row of 168.
  const width = 42 * steps.length;
  // Without this limit, extra completed entries would push the blue line past the end of the row.
  const done = Math.min(completed.length, steps.length);
  return (
    <View style={[styles.row, { width }]}>
      <View style={[styles.line, { width }]} />
      <View style={[styles.line, styles.done, { width: 42 * done }]} />
      {steps.map((step, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: steps have no other identity
          key={index}
          style={[styles.dot, completed.includes(step) && { borderColor: Colors.blue }]}
        >
          <Text style={styles.number}>{index + 1}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The line is 5 high and the dots 32, so a `bottom` of 13 puts it behind their middle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-around' },
  line: {
    position: 'absolute',
    left: 0,
    bottom: 13,
    height: 5,
    backgroundColor: '#ddd',
    borderRadius: 3,
  },
  done: { backgroundColor: Colors.blue },
  dot: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 10,
    backgroundColor: 'white',
    borderWidth: 5,
    borderColor: '#ddd',
    borderRadius: 16,
  },
  number: { fontSize: 12 },
});
