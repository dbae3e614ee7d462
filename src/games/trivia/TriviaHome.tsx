import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Unavailable } from '../../ui/Unavailable';
import { TriviaHeader, TriviaPage } from './TriviaPage';
import { useTryouts } from './useTryouts';

/** The start page of trivia. */
export function TriviaHome() {
  const isAvailable = Lib.Feature.isAvailable('trivia');
  // Checks in advance whether the tryouts are unlocked.
  useTryouts(isAvailable);
  if (!isAvailable) return <Unavailable />;
  const { Program, Router } = Lib;
  return (
    <TriviaPage>
      <TriviaHeader
        hasIcon
        title="TRIVIA"
        subtitle={`${Program.team()?.name || Program.name()} Edition`}
      />
      <AwesomeButton text="Play Now" onPress={() => Router.goto('trivia/difficulty')} />
      <AwesomeButton
        text="Trivia Tryouts"
        theme="secondary"
        onPress={() => Router.goto('trivia/tryouts/home')}
      />
    </TriviaPage>
  );
}
