import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect } from 'react';
import { Lib } from '../lib/Lib';
import { Trigger } from '../lib/Trigger';
import { useTrigger } from '../lib/useTrigger';
import { TileList } from '../tiles/TileList';
import { Loader } from '../ui/Loader';
import { HomeFeed } from './HomeFeed';
import { useHomeCheck } from './useHomeCheck';
import { welcomeFromTestApp } from './welcomeFromTestApp';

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
    welcomeFromTestApp();
  }, []);
  useTrigger('AppsFlyer.onDataLoaded', welcomeFromTestApp, { skipIfFired: true });
  useTrigger('App.resume', backToFeed, { skipIfFired: true });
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

/** What the member is in the middle of, or has not read yet. */
const isKept = (name: string) =>
  /^(redemption|message|onboarding|step_completion$|existing_account_flow$|elite_joined$|request_ad_id$|turn-on-ad-tracking$)/.test(
    name,
  );

/** Who comes back from an app that they installed or used sees what it has brought. */
function backToFeed() {
  const { Member, Router } = Lib;
  if (!Member.isOnboarding() || Router.getNavStack().some(({ name }) => isKept(name))) return;
  Router.popToBottom();
}
