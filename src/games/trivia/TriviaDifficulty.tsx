import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Lib } from '../../lib/Lib';
import { showsVideoAds } from '../../lib/showsVideoAds';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { DevUnlock } from './DevUnlock';
import { type Level, levelNames, levels } from './levels';
import { TriviaHeader, TriviaPage } from './TriviaPage';

/** The levels: a press on an open one starts a game. */
export function TriviaDifficulty() {
  const navigation = useNavigation();
  const [starting, setStarting] = useState<Level>();
  const [unlockAll, setUnlockAll] = useState(false);
  // Back from a game, whose result may have opened a level.
  useFocusEffect(useCallback(() => setStarting(undefined), []));

  const { Event, Feature, Modals, Router, Trivia } = Lib;
  const unlocked = Trivia.unlocked_levels();
  const isPrerelease = Feature.iosPrerelease();

  const choose = (level: Level) => {
    // A second press, while the game comes in.
    if (!navigation.isFocused()) return;
    const start = () => {
      Event.track('trivia_waterfall_complete');
      // By the end of a video the member may be somewhere else.
      if (navigation.isFocused()) Router.goto('trivia/game', { level });
    };
    setStarting(level);
    Event.track('trivia_round_start', { k1: level });
    if (!showsVideoAds() || isPrerelease) return start();
    Lib.AdMediator.show('trivia-video', {
      onDismiss() {
        Event.track('trivia_waterfall_dismiss');
        start();
      },
      onError() {
        Event.track('trivia_waterfall_error');
        setStarting(undefined);
        Modals.alert("This action wasn't sponsored. Please try again.", 'Sorry, No Sponsor');
      },
    });
  };

  return (
    <TriviaPage picture="bg-difficulty-g">
      <TriviaHeader intro="CHOOSE" title="DIFFICULTY" />
      {levelNames.map((level, index) => {
        const isOpen = unlockAll || unlocked[index];
        const points = levels[level];
        const explain = () =>
          Modals.alert(
            `Get 7+ questions right in ${levelNames[index - 1]} to unlock ${level}`,
            'Locked',
          );
        return (
          <AwesomeButton
            key={level}
            theme={isOpen ? 'primary' : 'placeholder'}
            text={isOpen && level === starting ? 'Starting...' : level}
            bubble={isPrerelease ? '' : `+${points[0]}-${points.at(-1)}`}
            icon={isOpen ? '' : 'fontawesome|lock'}
            textShadow={isOpen}
            onPress={() => (isOpen ? choose(level) : explain())}
          />
        );
      })}
      <DevUnlock what="All Levels" onPress={() => setUnlockAll(true)} />
    </TriviaPage>
  );
}
