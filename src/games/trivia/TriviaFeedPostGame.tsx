import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { Button } from '../../ui/Button';
import { Image } from '../../ui/Image';
import { EarnedPoints } from './EarnedPoints';
import { countRight } from './levels';
import type { TriviaGameRecord } from './records';

interface Props {
  game: TriviaGameRecord;
  progress: readonly boolean[];
  playAgain: () => void;
}

/** The end of a game on the trivia card, with its points. */
export function TriviaFeedPostGame({ game, progress, playAgain }: Props) {
  const [points, setPoints] = useState<number>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once for each game
  useEffect(() => {
    finish(game, progress).then(setPoints);
  }, []);
  const { goto } = Lib.Router;

  return (
    <View style={styles.card}>
      <Image
        source={{ uri: Assets.img('trivia/bg-trivia-home-g.jpg') }}
        style={StyleSheet.absoluteFill}
      />
      <EarnedPoints points={points} background="transparent" />
      {Lib.Feature.isAvailable('trivia') && (
        <Button
          text="Play for Points"
          buttonType="green"
          style={styles.button}
          onPress={() => goto('trivia/home', { source: 'trivia_feed_post_game' })}
        />
      )}
      <Button
        text="Submit Question"
        buttonType="blue"
        points={1000}
        style={styles.button}
        onPress={() => goto('trivia/tryouts/createQuestion')}
      />
      <Button text="Practice More" buttonType="purple" style={styles.button} onPress={playAgain} />
    </View>
  );
}

/** Pays for the game if it is the first one today, and returns the points. */
async function finish(game: TriviaGameRecord, progress: readonly boolean[]) {
  const { Event, Trivia } = Lib;
  const isPractice = Trivia.has_completed_daily_feed_trivia();
  const points_earned = isPractice ? 0 : await Trivia.collectFeed(progress);
  const correct = countRight(progress);
  Event.track(isPractice ? 'practice_feed_trivia_round_end' : 'feed_trivia_round_end', {
    difficulty_level: game.difficulty_level,
    score: correct,
    num_questions_correct: correct,
    num_questions_completed: 10,
    points_earned,
    num_ads: 4,
  });
  return points_earned;
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    height: 525,
    justifyContent: 'center',
    paddingHorizontal: 20,
    backgroundColor: Colors.shadow,
  },
  button: { alignSelf: 'stretch', marginTop: 12 },
});
