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
    /** The home of members who take their first steps shows again. */
    onboarding_feed_focused: undefined;
  }
}

/** Home of a new member until the first reward. The servers choose its tiles. */
export function HomeFeed8View() {
  // Before the feed hears that it is in front.
  useLayoutEffect(() => {
    if (!Lib.CheckPoints.has_installed_apps()) Lib.Orbexa.Network.init();
    Trigger.fire('Home.mounted');
    Lib.TestAppMove.welcome();
  }, []);
  useTrigger('AppsFlyer.onDataLoaded', () => Lib.TestAppMove.welcome(), { skipIfFired: true });
  useReturnToFeed();
  useFocusEffect(
    useCallback(() => {
      Trigger.fire('onboarding_feed_focused');
      Lib.Push.checkIOSPushPermissions();
    }, []),
  );
  // Who has taken all steps, or the first reward, has another home.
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

/** Who comes back from an app that they installed or used sees what it has brought. */
function useReturnToFeed() {
  /** The screen that has sent them there. */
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
  useTrigger('Offer.launched', note, { skipIfFired: true });
  useTrigger('App.resume', goBack, { skipIfFired: true });
}

/** What the member is in the middle of, or has not read yet. */
const isKept = ({ name }: RouteObject) => /^(redemption|message|onboarding)/.test(name);
