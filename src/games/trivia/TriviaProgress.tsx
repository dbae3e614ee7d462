import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { RERiri } from '../../ui/icons/RERiri';

interface Props {
  question_count: number;
  /** The index of the current question. */
  current: number;
  progress: readonly boolean[];
}

/** A mark for each question: green or red if answered, white for the current one. */
export function TriviaProgress({ question_count, current, progress }: Props) {
  const colorOf = (index: number) => {
    if (index > current) return '#444';
    if (index === current) return Colors.offWhite;
    return progress[index] ? Colors.green : Colors.red;
  };
  const isFull = question_count >= 10;
  return (
    <View
      role="progressbar"
      aria-label={`Question ${current + 1} of ${question_count}`}
      style={styles.row}
    >
      {Array.from({ length: question_count }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the marks never change their order
        <View key={index} style={isFull ? styles.share : styles.apart}>
          <RERiri name="help" size={question_count > 20 ? 12 : 20} color={colorOf(index)} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 8,
  },
  share: { flex: 1, alignItems: 'center' },
  apart: { marginRight: 5 },
});
