import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useRef } from 'react';
import type { RouteObject } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { useTrigger } from '../lib/rendering/useTrigger';
import { Trigger } from '../lib/Trigger';
import { Loader } from '../ui/Loader';
import { TileList } from '../ui/tiles/TileList';
import { HomeFeed } from './HomeFeed';
import { useHomeCheck } from './useHomeCheck';

declare module '../lib/Trigger' {
  interface Events {
    /** The home of new members came to the front again. */
    onboarding_feed_focused: undefined;
  }
}

/** The home of new members until their first reward. The server chooses its tiles. */
export function HomeFeed8View() {
  // This has to run before the feed gets its focus event.
  useLayoutEffect(() => {
    if (!Lib.CheckPoints.has_installed_apps()) Lib.Orbexa.Network.init();
    Trigger.fire('Home.mounted');
    Lib.TestAppMove.welcome();
  }, []);
  useTrigger('AppsFlyer.onDataLoaded', () => Lib.TestAppMove.welcome());
  useReturnToFeed();
  useFocusEffect(
    useCallback(() => {
      Trigger.fire('onboarding_feed_focused');
      Lib.Push.checkIOSPushPermissions();
    }, []),
  );
  // After all steps or the first reward, the member has another home.
  useHomeCheck('home_feed8');

  const tiles = Lib.Member.getFeatures(true).flatMap(({ slug }) => slug ?? []);
  if (!tiles.length) return <Loader />;
  return (
    <HomeFeed testID="SmartFeed">
      <Lib.DevHeader />
      <TileList tiles={tiles} source="HomeFeed8" />
    </HomeFeed>
  );
}

/** Closes the screens above the feed when the member returns from an installed app, to show the progress. */
function useReturnToFeed() {
  /** The screen from which the member opened the other app. */
  const left = useRef<RouteObject>(undefined);
  const note = () => {
    left.current = Lib.Router.getNavStack().at(-1);
  };
  const goBack = () => {
    const { Member, Router } = Lib;
    const stack = Router.getNavStack();
    const isThere = left.current !== undefined && stack.at(-1) === left.current;
    left.current = undefined;
    if (isThere && Member.isOnboarding() && !stack.some(isKept)) Router.popToBottom();
  };
  useTrigger('Offer.launched', note);
  useTrigger('App.resume', goBack);
}

/** Screens that stay open, because the member hasn't finished or read them. */
const isKept = ({ name }: RouteObject) => /^(redemption|message|onboarding)/.test(name);
