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
  /** The message that contains the card. Its action runs during the game. */
  message?: unknown;
  /** Only used for tracking. */
  level?: string;
  /** Set if the card is a screen of its own. */
  navigation?: object;
}

/** A card with a game without a clock. The first game of a day pays. */
export function FeedTrivia(props: Props) {
  const { game, hasFailed, begin } = useGame(() => Lib.Trivia.create_game());
  if (game?.questions.length) return <Play {...props} game={game} playAgain={begin} />;
  if (!game && !hasFailed) return <Loader style={styles.loader} />;

  if (isRecord(props.message)) {
    return <DidNotLoad what="The game" onRetry={begin} textColor={Colors.gray6} />;
  }
  // A feed has other content, so it leaves out the card.
  if (!props.navigation) return null;
  return hasFailed ? (
    <DidNotLoad what="The game" onRetry={begin} />
  ) : (
    <Empty icon="pika|help" message="We couldn't find any questions. Please try again later." />
  );
}

export const FeedTriviaScreen = onPage(FeedTrivia);

interface PlayProps extends Props {
  game: TriviaGameRecord;
  playAgain: () => void;
}

function Play({ message, level = '', game, playAgain }: PlayProps) {
  const hasActed = useRef(false);
  const { Event, Message, Trivia } = Lib;

  /** Every third question of a game that pays leads to a video, or runs the action of the message. */
  const waitsBefore = (index: number) => {
    const isBreak = index % 3 === 0 && index + 1 !== game.questions.length;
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

/** The game doesn't wait for the video. */
function showVideo() {
  if (showsVideoAds()) Lib.AdMediator.show('feed-trivia-video');
}

const styles = StyleSheet.create({
  loader: { height: 525, flexGrow: 0, alignSelf: 'stretch', backgroundColor: Colors.triviaPurple },
});
