/*
 * Creates a tryout game and leads the member through its questions with the shared quiz state.
 * Until the game is there, the loading page gets the failure flag and the function to begin again.
 * After the last question an alert thanks the member, and its callback goes to the tryouts home.
 */
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Text } from '../../ui/Text';
import type { TriviaGameRecord } from './records';
import { LoadingGame, TriviaPage } from './TriviaPage';
import { TriviaTryoutsQuestion } from './TriviaTryoutsQuestion';
import { useGame } from './useGame';
import { useQuiz } from './useQuiz';

/** A game with questions of other members, which the member answers and rates. */
export function TriviaTryoutsReview() {
  const { game, ...loading } = useGame(Lib.Trivia.create_tryout_game);
  if (!game) return <LoadingGame {...loading} />;
  // `Play` must not get an empty game: without choices nothing can be answered, so `next` would
  // never reach the end of the quiz and `onEnd` would not run.
  return game.questions.length ? <Play game={game} /> : <NothingToReview />;
}

function Play({ game }: { game: TriviaGameRecord }) {
  const quiz = useQuiz(game, {
    onEnd: () =>
      Lib.Modals.alertWithCallback(
        'Thank you for all of your reviews, come back later to review more.',
        'Check Back Later',
        () => Lib.Router.goto('trivia/tryouts/home'),
      ),
  });
  return <TriviaTryoutsQuestion quiz={quiz} />;
}

const NothingToReview = () => (
  <TriviaPage style={styles.page}>
    <Text style={styles.text}>Check Back Later For More Tryout Questions</Text>
    <AwesomeButton
      text="Back to Trivia"
      onPress={() => Lib.Router.goto('trivia/home', { source: 'trivia_tryouts_review' })}
    />
  </TriviaPage>
);

const styles = StyleSheet.create({
  page: { justifyContent: 'center', paddingHorizontal: 30 },
  text: { marginBottom: 20, color: Colors.offWhite, fontSize: 20, textAlign: 'center' },
});
