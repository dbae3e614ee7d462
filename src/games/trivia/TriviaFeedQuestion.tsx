import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Button } from '../../ui/Button';
import { PicturedHeader } from './QuestionHeader';
import { Review, type ReviewButtonProps } from './Review';
import type { TriviaChoiceRecord } from './records';
import { choiceState, type Quiz } from './useQuiz';

/** A question on the trivia card. */
export const TriviaFeedQuestion = ({ quiz }: { quiz: Quiz }) => (
  <View style={styles.card}>
    <PicturedHeader quiz={quiz} />
    <View style={styles.choices}>
      {quiz.question.choices.map((choice) => (
        <Choice key={choice.id} quiz={quiz} choice={choice} />
      ))}
      <Review quiz={quiz} button={ReviewButton} color={Colors.textBase} />
    </View>
  </View>
);

const types = { open: 'blue', right: 'green', wrong: 'red' };

function Choice({ quiz, choice }: { quiz: Quiz; choice: TriviaChoiceRecord }) {
  const state = choiceState(choice, quiz.chosen);
  if (state === 'hidden') return <View style={styles.gap} />;
  const isRevealed = state !== 'open';
  const text = String(choice.body ?? '');
  return (
    <Button
      text={text}
      buttonType={types[state]}
      answerReveal={isRevealed}
      answerCorrect={state === 'right'}
      style={styles.button}
      textStyle={[text.length > 20 && styles.long, isRevealed && text.length > 45 && styles.small]}
      lines={text.length > 20 ? 2 : 1}
      onPress={() => quiz.answer(choice)}
    />
  );
}

const ReviewButton = ({ isHalf = false, ...button }: ReviewButtonProps) => (
  <Button buttonType="blue" style={[styles.button, isHalf && styles.half]} {...button} />
);

const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', minHeight: 582, backgroundColor: '#efefef' },
  choices: { padding: 15, paddingTop: 8 },
  button: { height: 40, marginTop: 6 },
  // Long answers must be readable to their last word, also beside "CORRECT ANSWER".
  long: { fontSize: 13, lineHeight: 16 },
  small: { fontSize: 11, lineHeight: 13 },
  half: { width: '49%' },
  gap: { height: 46 },
});
