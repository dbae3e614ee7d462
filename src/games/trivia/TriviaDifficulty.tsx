import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { showsVideoAds } from '../../lib/edition/showsVideoAds';
import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { DevUnlock } from './DevUnlock';
import { type Level, levelNames, levels } from './levels';
import { TriviaHeader, TriviaPage } from './TriviaPage';

/** The choice of a level, which starts a game. */
export function TriviaDifficulty() {
  const { isFocused } = useNavigation();
  const [starting, setStarting] = useState<Level>();
  const [unlockAll, setUnlockAll] = useState(false);
  // The member may come back from a game that unlocked a level.
  useFocusEffect(useCallback(() => setStarting(undefined), []));

  const choose = (level: Level) => {
    // This was a second press while the game was opening.
    if (!isFocused()) return;
    const start = () => {
      Lib.Event.track('trivia_waterfall_complete');
      // The member may have left the screen during the video.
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

/** The button of a level. If the level is locked, it explains how to unlock it. */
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
