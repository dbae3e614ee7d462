import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { showsVideoAds } from '../../lib/edition/showsVideoAds';
import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import { DidNotLoad } from '../../ui/DidNotLoad';
import { Empty } from '../../ui/Empty';
import { Loader } from '../../ui/Loader';
import { onPage } from '../../ui/onPage';
import type { TriviaGameRecord } from './records';
import { TriviaFeedPostGame } from './TriviaFeedPostGame';
import { TriviaFeedQuestion } from './TriviaFeedQuestion';
import { useGame } from './useGame';
import { useQuiz } from './useQuiz';

interface Props {
  /** In which the card stands. Its action runs during the game. */
  message?: unknown;
  /** Is only reported. */
  level?: string;
  /** Of the screen, if it has one of its own. */
  navigation?: object;
}

/** A game without a clock, played in its place. The first one of a day pays. */
export function FeedTrivia(props: Props) {
  const { game, hasFailed, begin } = useGame(() => Lib.Trivia.create_game());
  if (hasFailed) {
    // A feed has other things to show.
    return props.navigation ? <DidNotLoad what="The game" onRetry={begin} /> : null;
  }
  if (!game) return <Loader style={styles.loader} />;
  if (game.question_count) return <Play {...props} game={game} playAgain={begin} />;
  return props.navigation ? (
    <Empty icon="pika|help" message="We couldn't find any questions. Please try again later." />
  ) : null;
}

export const FeedTriviaScreen = onPage(FeedTrivia);

interface PlayProps extends Props {
  game: TriviaGameRecord;
  playAgain: () => void;
}

function Play({ message, level = '', game, playAgain }: PlayProps) {
  const hasActed = useRef(false);
  const { Event, Message, Trivia } = Lib;

  /** Every third question of a game that pays leads to a sponsor, or where the message leads. */
  const waitsBefore = (index: number) => {
    const isBreak = index % 3 === 0 && index + 1 !== game.question_count;
    if (!isBreak || Trivia.has_completed_daily_feed_trivia()) return false;
    if (!isRecord(message)) {
      showVideo();
      return false;
    }
    if (hasActed.current) return false;
    hasActed.current = true;
    return Message.fireCTA(message);
  };
  const quiz = useQuiz(game, {
    waitsBefore,
    onAnswer: ({ correct }, question_number) =>
      Event.track('trivia_feed_question_answered', {
        difficulty_level: level,
        question_number,
        correct,
      }),
    onEnd: () => !Trivia.has_completed_daily_feed_trivia() && showVideo(),
  });

  return quiz.isOver ? (
    <TriviaFeedPostGame game={game} progress={quiz.progress} playAgain={playAgain} />
  ) : (
    <TriviaFeedQuestion quiz={quiz} />
  );
}

/** The game goes on without waiting for it. */
function showVideo() {
  if (showsVideoAds()) Lib.AdMediator.show('feed-trivia-video');
}

const styles = StyleSheet.create({
  loader: { height: 525, flexGrow: 0, alignSelf: 'stretch', backgroundColor: Colors.triviaPurple },
});
