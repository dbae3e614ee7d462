import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { showsVideoAds } from '../../lib/showsVideoAds';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Text } from '../../ui/Text';
import { levelNames } from './levels';
import { ResultPage } from './ResultPage';
import { EarnedPoints } from './RibbonStar';
import type { Round } from './records';

/** A press may lead to a video first; what fails is open again. */
type Collection = 'open' | 'pressed' | 'running' | 'done';

/** How a game went, and the button that collects its points. */
export function TriviaResults({ round }: { round: Round }) {
  const { game, level } = round;
  const [{ correct, points, comment, isPassed }] = useState(() => Lib.Trivia.results(round));
  const [collection, setCollection] = useState<Collection>('open');
  const latest = useRef(collection);
  const isFocused = useIsFocused();
  const { AdMediator, Event, Feature, Reward, Router, Trivia } = Lib;

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, collected or not
  useEffect(() => {
    const next = levelNames.indexOf(level) + 1;
    if (isPassed && next < levelNames.length) Trivia.unlock_level(next);
  }, []);

  // What has opened above it meanwhile stays.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the round never changes
  useEffect(() => {
    if (collection === 'done' && isFocused) Router.goto('trivia/postgame', { round, points });
  }, [collection, isFocused]);

  const score = `${correct}/${game.question_count}`;
  /** Each step is taken once: presses come before the next drawing, and videos end more than once. */
  const step = (from: Collection, to: Collection) => {
    if (latest.current !== from) return false;
    latest.current = to;
    setCollection(to);
    return true;
  };
  const collect = async () => {
    if (!step('pressed', 'running')) return;
    Event.track('trivia_results_waterfall_complete');
    const isPaid = await Trivia.collect(points, `Trivia - ${level} ${score} (trivia)`);
    step('running', isPaid ? 'done' : 'open');
  };
  const press = () => {
    if (!step('open', 'pressed')) return;
    if (!showsVideoAds()) return collect();
    AdMediator.show('post-trivia-video', {
      onComplete: collect,
      onError() {
        Event.track('trivia_results_waterfall_error');
        collect();
      },
      onDismiss: () => Event.track('trivia_results_waterfall_dismiss'),
      onReward(reward, { adNetwork }) {
        Event.track('trivia_results_waterfall_reward');
        if (reward <= points) return;
        Reward.create(reward - points, {
          exp: 'none',
          notes: `Trivia - ${level} ${score} (${adNetwork})`,
          point_type: 'ad_supported',
        });
      },
    });
  };

  return (
    <ResultPage>
      <Text role="heading" style={styles.score}>
        {score}
      </Text>
      <Text style={styles.comment}>{comment}</Text>
      {Feature.iosPrerelease() ? (
        <AwesomeButton theme="secondary" text="Play Again" onPress={() => Router.goto('home')} />
      ) : (
        <>
          <EarnedPoints points={points} />
          <AwesomeButton
            theme="secondary"
            text={collection === 'open' ? 'Collect Your Points' : 'Collecting...'}
            disabled={collection !== 'open'}
            onPress={press}
          />
        </>
      )}
    </ResultPage>
  );
}

const styles = StyleSheet.create({
  score: { color: Colors.offWhite, fontSize: 55, fontWeight: 'bold' },
  comment: {
    marginBottom: 30,
    color: Colors.offWhite,
    fontSize: 20,
    fontStyle: 'italic',
    textAlign: 'center',
  },
});
