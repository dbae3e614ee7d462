import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import type { IconSpec } from '../../ui/Icon';
import { Text } from '../../ui/Text';
import { hasFewRatings, type Quiz } from './useQuiz';

export interface ReviewButtonProps {
  text: string;
  icon?: IconSpec;
  /** Two of them share a row. */
  isHalf?: boolean;
  onPress: () => void;
}

interface Props {
  quiz: Quiz;
  button: ComponentType<ReviewButtonProps>;
  /** Of the plain text. */
  color: string;
}

/** How the member leaves an answered question; with an opinion, as long as it has few. */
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
  // Without a line it would read as a verdict.
  incorrect: {
    alignSelf: 'center',
    padding: 8,
    fontSize: 14,
    textDecorationLine: 'underline',
  },
});
