import { useState } from 'react';
import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { DevUnlock } from './DevUnlock';
import { levelNames } from './levels';
import { TriviaHeader, TriviaPage } from './TriviaPage';
import { useTryouts } from './useTryouts';

/** The page where members review the questions of others and write their own. */
export function TriviaTryoutsHome() {
  const isUnlocked = useTryouts();
  const [unlockAll, setUnlockAll] = useState(false);
  const { Modals, Program, Router, Trivia } = Lib;
  const isOpen =
    unlockAll || isUnlocked || Trivia.unlocked_levels()[levelNames.indexOf('Hall of Fame')];

  const review = () => {
    if (isOpen) Router.goto('trivia/tryouts/review');
    else
      Modals.alert(
        "Unlock 'Hall of Fame' or play at least 10 games in 'Veteran' difficulty to unlock",
        'Locked',
      );
  };
  return (
    <TriviaPage>
      <TriviaHeader hasIcon title="TRIVIA TRYOUTS" subtitle={`${Program.name()} Edition`} />
      <AwesomeButton
        theme={isOpen ? 'primary' : 'placeholder'}
        text="Review Questions"
        bubble={isOpen ? '25-250' : ''}
        icon={isOpen ? undefined : 'fontawesome|lock'}
        onPress={review}
      />
      <AwesomeButton
        theme="secondary"
        text="Submit Question"
        onPress={() => Router.goto('trivia/tryouts/createQuestion')}
      />
      <AwesomeButton
        theme="secondary"
        text="My Questions"
        onPress={() => Router.goto('trivia/tryouts/myQuestions')}
      />
      <DevUnlock what="Review Questions" onPress={() => setUnlockAll(true)} />
    </TriviaPage>
  );
}
