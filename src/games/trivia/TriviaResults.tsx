import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Text } from '../../ui/Text';
import { EarnedPoints } from './EarnedPoints';
import { levelNames } from './levels';
import { ResultPage } from './ResultPage';
import type { Round } from './records';
import { useCollection } from './useCollection';

/** The result of a game and the button that collects its points. */
export function TriviaResults({ round }: { round: Round }) {
  const { game, level } = round;
  const { Feature, Router, Trivia } = Lib;
  const [{ correct, points, comment, isPassed }] = useState(() => Trivia.results(round));
  const collection = useCollection(round, points);
  const isFocused = useIsFocused();

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, even if the points are collected meanwhile
  useEffect(() => {
    const next = levelNames.indexOf(level) + 1;
    if (isPassed && next < levelNames.length) Trivia.unlock_level(next);
  }, []);

  // A screen that has opened above this one in the meantime stays open.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the round never changes
  useEffect(() => {
    if (collection.isDone && isFocused) Router.goto('trivia/postgame', { round, points });
  }, [collection.isDone, isFocused]);

  return (
    <ResultPage>
      <Text role="heading" style={styles.score}>
        {`${correct}/${game.question_count}`}
      </Text>
      <Text style={styles.comment}>{comment}</Text>
      {Feature.iosPrerelease() ? (
        <AwesomeButton theme="secondary" text="Play Again" onPress={() => Router.goto('home')} />
      ) : (
        <>
          <EarnedPoints points={points} />
          <AwesomeButton
            theme="secondary"
            text={collection.isOpen ? 'Collect Your Points' : 'Collecting...'}
            disabled={!collection.isOpen}
            onPress={collection.press}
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
