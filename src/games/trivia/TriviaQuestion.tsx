import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { QuestionHeader } from './QuestionHeader';
import { Review, type ReviewButtonProps } from './Review';
import { TriviaCountdown } from './TriviaCountdown';
import { TriviaPage } from './TriviaPage';
import { TriviaQuestionButton } from './TriviaQuestionButton';
import type { Quiz } from './useQuiz';

interface Props {
  quiz: Quiz;
  time_limit?: number | null;
}

/** The current question. It stays mounted during the whole game, so that its clock keeps running. */
export const TriviaQuestion = ({ quiz, time_limit }: Props) => (
  <TriviaPage picture="bg-question-g" style={styles.page}>
    <QuestionHeader quiz={quiz}>
      {time_limit ? (
        <TriviaCountdown
          seconds={time_limit}
          isPaused={quiz.chosen !== undefined}
          onTimeout={quiz.end}
        />
      ) : null}
    </QuestionHeader>
    <View style={styles.choices}>
      {quiz.question.choices.map((choice) => (
        <TriviaQuestionButton key={choice.id} quiz={quiz} choice={choice} />
      ))}
      <Review quiz={quiz} button={ReviewButton} color={Colors.offWhite} />
    </View>
  </TriviaPage>
);

const ReviewButton = ({ isHalf = false, ...button }: ReviewButtonProps) => (
  <AwesomeButton
    style={{ height: 40, width: isHalf ? width / 2 - 6 : width }}
    containerStyle={styles.button}
    {...button}
  />
);

const width = Dimensions.SCREEN_WIDTH - 60;

const styles = StyleSheet.create({
  page: { paddingTop: 0, paddingBottom: 10 },
  choices: { width, marginTop: 10 },
  button: { marginTop: 4 },
});
