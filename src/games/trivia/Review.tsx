import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import type { IconSpec } from '../../ui/Icon';
import { Text } from '../../ui/Text';
import { hasFewRatings, type Quiz } from './useQuiz';

export interface ReviewButtonProps {
  text: string;
  icon?: IconSpec;
  /** Two half buttons share a row. */
  isHalf?: boolean;
  onPress: () => void;
}

interface Props {
  quiz: Quiz;
  button: ComponentType<ReviewButtonProps>;
  /** The colour of the text that isn't a button. */
  color: string;
}

/** The buttons to continue after an answer. Questions with few ratings can also be rated. */
export function Review({ quiz, button: ReviewButton, color }: Props) {
  if (!quiz.chosen) return null;
  const canRate = hasFewRatings(quiz.question) && !quiz.isRated;
  const rate = (rating: 1 | 0 | -1) => () => quiz.next((id) => Lib.Trivia.rate(id, rating));
  return (
    <View style={styles.review}>
      {canRate && (
        <View style={styles.row}>
          <ReviewButton isHalf text="Boo" icon="ion|md-thumbs-down" onPress={rate(0)} />
          <ReviewButton isHalf text="Like" icon="ion|md-thumbs-up" onPress={rate(1)} />
        </View>
      )}
      <ReviewButton text="Continue" onPress={() => quiz.next()} />
      {canRate && (
        <Text style={[styles.incorrect, { color }]} onPress={rate(-1)}>
          This Question is Incorrect
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  review: { alignSelf: 'stretch' },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  // Without the underline, it would read like the result of the answer.
  incorrect: {
    alignSelf: 'center',
    padding: 8,
    fontSize: 14,
    textDecorationLine: 'underline',
  },
});
