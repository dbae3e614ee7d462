import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { showsVideoAds } from '../../lib/edition/showsVideoAds';
import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { DevUnlock } from './DevUnlock';
import { type Level, levelNames, levels } from './levels';
import { TriviaHeader, TriviaPage } from './TriviaPage';

/** The levels: a press on an open one starts a game. */
export function TriviaDifficulty() {
  const { isFocused } = useNavigation();
  const [starting, setStarting] = useState<Level>();
  const [unlockAll, setUnlockAll] = useState(false);
  // Back from a game, whose result may have opened a level.
  useFocusEffect(useCallback(() => setStarting(undefined), []));

  const choose = (level: Level) => {
    // A second press, while the game comes in.
    if (!isFocused()) return;
    const start = () => {
      Lib.Event.track('trivia_waterfall_complete');
      // By the end of a video the member may be somewhere else.
      if (isFocused()) Lib.Router.goto('trivia/game', { level });
    };
    setStarting(level);
    Lib.Event.track('trivia_round_start', { k1: level });
    if (showsVideoAds() && !Lib.Feature.iosPrerelease()) {
      showVideo(start, () => setStarting(undefined));
    } else start();
  };

  const unlocked = Lib.Trivia.unlocked_levels();
  return (
    <TriviaPage picture="bg-difficulty-g">
      <TriviaHeader intro="CHOOSE" title="DIFFICULTY" />
      {levelNames.map((level, index) => (
        <LevelButton
          key={level}
          level={level}
          isOpen={unlockAll || unlocked[index] === true}
          isStarting={level === starting}
          onPress={() => choose(level)}
        />
      ))}
      <DevUnlock what="All Levels" onPress={() => setUnlockAll(true)} />
    </TriviaPage>
  );
}

function showVideo(onDismiss: () => void, onError: () => void) {
  Lib.AdMediator.show('trivia-video', {
    onDismiss() {
      Lib.Event.track('trivia_waterfall_dismiss');
      onDismiss();
    },
    onError() {
      Lib.Event.track('trivia_waterfall_error');
      onError();
      Lib.Modals.alert("This action wasn't sponsored. Please try again.", 'Sorry, No Sponsor');
    },
  });
}

interface LevelButtonProps {
  level: Level;
  isOpen: boolean;
  isStarting: boolean;
  onPress: () => void;
}

/** A closed level tells how it opens. */
function LevelButton({ level, isOpen, isStarting, onPress }: LevelButtonProps) {
  const points = levels[level];
  const explain = () => {
    const before = levelNames[levelNames.indexOf(level) - 1];
    Lib.Modals.alert(`Get 7+ questions right in ${before} to unlock ${level}`, 'Locked');
  };
  return (
    <AwesomeButton
      theme={isOpen ? 'primary' : 'placeholder'}
      text={isOpen && isStarting ? 'Starting...' : level}
      bubble={Lib.Feature.iosPrerelease() ? '' : `+${points[0]}-${points.at(-1)}`}
      icon={isOpen ? undefined : 'fontawesome|lock'}
      textShadow={isOpen}
      onPress={isOpen ? onPress : explain}
    />
  );
}
