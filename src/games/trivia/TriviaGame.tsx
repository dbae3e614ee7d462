import { useIsFocused } from '@react-navigation/native';
import { Lib } from '../../lib/Lib';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { type Level, levelNames } from './levels';
import { NoQuestions } from './NoQuestions';
import type { TriviaGameRecord } from './records';
import { LoadingGame } from './TriviaPage';
import { TriviaQuestion } from './TriviaQuestion';
import { useGame } from './useGame';
import { useQuiz } from './useQuiz';

/** A game against the clock. Leaving the app ends it. */
export function TriviaGame({ level: wanted }: { level?: Level }) {
  const level = levelNames.find((name) => name === wanted) ?? 'Rookie';
  const { game, ...loading } = useGame(() => Lib.Trivia.create_game({ difficulty_level: level }));
  const isFocused = useIsFocused();
  const isMissing =
    loading.hasFailed || (game && (game.question_count < 10 || !game.questions.length));

  const leaveGame = () => {
    // While another screen covers the game, its clock is paused.
    if (!isFocused || isMissing) return;
    Lib.Modals.alert(
      "If you pause the app during Trivia, you'll have to start a new game.",
      'Welcome Back',
    );
    Lib.Router.goto('trivia/home', { source: 'trivia_game' });
  };
  useTrigger('App.resume', leaveGame);

  if (!game) return <LoadingGame {...loading} />;
  return isMissing ? <NoQuestions /> : <Play game={game} level={level} />;
}

function Play({ game, level }: { game: TriviaGameRecord; level: Level }) {
  const quiz = useQuiz(game, {
    onAnswer: ({ correct }, question_number) =>
      Lib.Event.track('trivia_round_question_answered', {
        difficulty_level: level,
        question_number,
        correct,
      }),
    onEnd: (progress) => Lib.Router.goto('trivia/results', { round: { game, level, progress } }),
  });
  return <TriviaQuestion quiz={quiz} time_limit={game.time_limit} />;
}
