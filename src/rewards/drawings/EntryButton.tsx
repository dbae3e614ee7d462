import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { formatNumber, toPoints } from '../../lib/records/points';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import type { ContestOccurrence } from '../Contests';

interface Props {
  contest: ContestOccurrence;
  /** Colour theme of the button. */
  theme?: string;
  disabled?: boolean;
  loading?: boolean;
  onPress: () => void;
  testID: string;
}

/** Button to enter a drawing. Its right part shows the price or the progress towards the next entry. */
export function EntryButton({ contest, ...button }: Props) {
  const { call_to_action, entry_type, entry_points } = contest;
  const text = call_to_action?.trim() || 'Enter Now';
  const steps = entry_type === 'by_pay' ? 0 : toPoints(contest.entry_event_count);
  const done = Math.min(toPoints(contest.event_count), steps);
  if (steps < 1 || steps > 5) {
    const price = toPoints(entry_points);
    const bubble = steps ? `${done}/${steps}` : price ? formatNumber(price) : '';
    return <AwesomeButton {...button} text={text} bubble={bubble} style={styles.button} />;
  }
  return (
    <AwesomeButton {...button} style={styles.button}>
      <View style={styles.content}>
        <Text style={styles.text} numberOfLines={2}>
          {text}
        </Text>
        {Array.from({ length: steps }, (_, index) => {
          const isDone = index < done;
          return (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: steps have no id and never change their order
              key={index}
              style={[styles.step, isDone && { backgroundColor: Colors.getGold() }]}
            >
              <Text style={[styles.number, isDone && styles.done]}>{index + 1}</Text>
            </View>
          );
        })}
      </View>
    </AwesomeButton>
  );
}

const styles = StyleSheet.create({
  button: { width: Dimensions.SCREEN_WIDTH - 80 },
  content: { width: '100%', height: '100%', flexDirection: 'row' },
  text: {
    flex: 1,
    alignSelf: 'center',
    paddingHorizontal: 10,
    color: Colors.offWhite,
    fontSize: 19,
    lineHeight: 22,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  step: {
    width: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
    borderLeftWidth: 1,
    borderLeftColor: 'rgba(255, 255, 255, 0.3)',
  },
  number: { color: Colors.offWhite, fontSize: 16, fontWeight: 'bold' },
  done: { color: Colors.brown },
});
