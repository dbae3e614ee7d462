import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { EarnedPoints } from './EarnedPoints';
import { countRight } from './levels';
import { ResultPage } from './ResultPage';
import type { Round } from './records';

interface Props {
  round: Round;
  /** The collected points. */
  points?: number;
}

declare module '../../lib/Trigger' {
  interface Events {
    'TriviaPostGame.trivia_round_end': undefined;
  }
}

/** The page after a game's points were collected. */
export function TriviaPostGame({ round, points = 0 }: Props) {
  const navigation = useNavigation();
  const { Modals, Router, Trivia } = Lib;

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once for each game
  useEffect(() => {
    trackEnd(round);
    if (!Trivia.tryoutsUnlocked()) offerTryouts();
  }, []);

  const offerTryouts = async () => {
    const isUnlocked = await Trivia.has_unlocked_trivia_tryouts();
    if (!isUnlocked || !navigation.isFocused()) return;
    Modals.confirm(
      'You qualify for Trivia Tryouts! Check it out now!',
      'Trivia Tryouts',
      () => Router.goto('trivia/tryouts/home'),
      'Check It Out',
      undefined,
      'Not Yet',
    );
  };

  return (
    <ResultPage>
      <EarnedPoints points={points} />
      <AwesomeButton text="Play Again" onPress={() => Router.goto('trivia/difficulty')} />
      <AwesomeButton theme="secondary" text="Back to Home" onPress={() => Router.goHome()} />
    </ResultPage>
  );
}

function trackEnd({ game, level, progress }: Round) {
  const correct = countRight(progress);
  Trigger.fire('TriviaPostGame.trivia_round_end');
  Lib.Event.track('trivia_round_end', {
    k1: level,
    k2: correct,
    k3: Lib.Trivia.points(correct, level),
    k4: correct,
    k5: game.question_count,
  });
}
