/*
 * Shows one tryout question with its choices and, once a choice is made, the ways to go on. Below
 * 1000 ratings these are three opinions, which send a verdict and grant points inside the callback
 * of `quiz.next`; from 1000 on there is a plain Continue button. The answer and the position are
 * kept by the quiz that is passed in, not here.
 */
import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import type { IconSpec } from '../../ui/Icon';
import { PicturedHeader } from './QuestionHeader';
import { TriviaPage } from './TriviaPage';
import { TriviaQuestionButton } from './TriviaQuestionButton';
import { hasFewRatings, type Quiz } from './useQuiz';

/** The reasons to reject a question, with the server's codes for them. */
const reasons = [
  ['The Question is Inappropriate', 0],
  ["I've seen this Question Before", 1],
  ['The Answer is Incorrect', 2],
  ['The Question is Incomplete', 5],
  ['Other', 6],
] as const;

/** A question to review. Rating it pays as long as it has few ratings. */
export function TriviaTryoutsQuestion({ quiz }: { quiz: Quiz }) {
  const { question, chosen } = quiz;
  // A question without a body appears as a lone "?", since the header adds the mark to any text
  // that does not end with one.
  const { body = '', choices } = question;
  return (
    <TriviaPage style={styles.page}>
      <PicturedHeader quiz={quiz} text={body.endsWith('?') ? body : `${body}?`} />
      <View style={styles.choices}>
        {choices.map((choice) => (
          <TriviaQuestionButton key={choice.id} quiz={quiz} choice={choice} />
        ))}
        {chosen && hasFewRatings(question) && <Opinions quiz={quiz} />}
        {chosen && !hasFewRatings(question) && (
          <AwesomeButton text="Continue" style={styles.button} onPress={() => quiz.next()} />
        )}
      </View>
    </TriviaPage>
  );
}

function Opinions({ quiz }: { quiz: Quiz }) {
  const { Modals, Trivia } = Lib;
  // The quiz runs this callback before it moves on, so `id` belongs to the question being rated.
  // It skips the callback for a second press before the next render, so neither the verdict nor
  // the points go out twice. The points do not wait for a reply to the verdict.
  const tell = (send: (questionId: unknown) => void) =>
    quiz.next((id) => {
      send(id);
      payForOpinion();
    });
  const rate = (rating: 0 | 1) => () => tell((id) => Trivia.rate(id, rating, true));
  // Opening the dialog neither moves the quiz nor pays; only picking a reason leads to `tell`.
  const askReason = () =>
    Modals.fork(
      'Reason',
      "What's the problem?",
      reasons.map(([title, code]) => ({
        title,
        // Sends the server's code, not the position in the list: the fourth reason sends 5.
        callback: () => tell((id) => Trivia.reject(id, code)),
      })),
      'Never Mind',
    );
  return (
    <>
      <Opinion text="This Question Has Mistakes" icon="ion|close-circled" onPress={askReason} />
      <Opinion
        text="This Question Is Correct but I DISLIKE it"
        icon="ion|md-thumbs-down"
        onPress={rate(0)}
      />
      <Opinion
        text="This Question Is Correct and I LIKE it"
        icon="ion|md-thumbs-up"
        onPress={rate(1)}
      />
    </>
  );
}

const Opinion = (button: { text: string; icon: IconSpec; onPress: () => void }) => (
  <AwesomeButton style={styles.button} textStyle={styles.opinion} {...button} />
);

const payForOpinion = () =>
  Lib.Reward.grant(10, {
    exp: 'none',
    notes: 'Rating Trivia Tryout',
    point_type: 'trivia_tryouts',
    graceful: true,
  });

const width = Dimensions.SCREEN_WIDTH - 60;

const styles = StyleSheet.create({
  page: { paddingTop: 0 },
  choices: { width, marginTop: 12 },
  button: { width, height: 50 },
  opinion: { fontSize: 14 },
});
