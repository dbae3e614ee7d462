import { StyleSheet, View } from 'react-native';
import { AwesomeButton } from '../../ui/AwesomeButton';
import type { TriviaChoiceRecord } from './records';
import { choiceState, type Quiz } from './useQuiz';

interface Props {
  quiz: Quiz;
  choice: TriviaChoiceRecord;
}

const themes = { open: 'primary', right: 'green', wrong: 'red' };

/** The button of an answer. A hidden one leaves a gap, so that the others don't move. */
export function TriviaQuestionButton({ quiz, choice }: Props) {
  const state = choiceState(choice, quiz.chosen);
  const text = String(choice.body ?? '');
  return (
    <View style={styles.slot}>
      {state !== 'hidden' && (
        <AwesomeButton
          theme={themes[state]}
          text={text}
          textStyle={text.length > 25 ? styles.long : undefined}
          style={styles.button}
          containerStyle={styles.container}
          onPress={() => quiz.answer(choice)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  slot: { height: 50 },
  container: { marginTop: 0, marginBottom: 0 },
  button: { height: 40 },
  // Long answers get two lines, because they may differ in their last word.
  long: { fontSize: 13, lineHeight: 16 },
});
