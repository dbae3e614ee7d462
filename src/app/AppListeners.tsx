import { type PropsWithChildren, useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { appPaused, appResumed, dispatch } from '../lib/actions';
import { Lib } from '../lib/Lib';
import { deviceEvents } from '../lib/phone/deviceEvents';
import { changes } from '../lib/rendering/changes';
import { useTrigger } from '../lib/rendering/useTrigger';
import { Trigger } from '../lib/Trigger';
import { appState } from '../platform/appState';
import { links } from '../platform/links';
import { platformName } from '../platform/platformName';

declare module '../lib/Trigger' {
  interface Events {
    'App.mounted': undefined;
  }
}

const minute = 60_000;
let isFollowing = false;

/** Announces that the screens are mounted, and listens to the app state and to links that are opened. */
export function AppListeners({ children }: PropsWithChildren) {
  // The attribution SDK may report a link long after the start.
  useTrigger('AppsFlyer.onDataLoaded', () => Lib.LinkingHelper.checkForIntent());
  useEffect(() => {
    Trigger.fire('App.mounted');
    followAppState();
    Lib.LinkingHelper.checkForIntent();
    if (platformName === 'ios') StatusBar.setHidden(true, 'none');
    const stopFollowingLinks = links.onOpened(Lib.LinkingHelper.handleOpenURL);
    // Bonuses and days end without an event, so everything is rendered again each minute.
    const minutes = setInterval(changes.notify, minute);
    return () => {
      clearInterval(minutes);
      stopFollowingLinks();
      Lib.Lifecycle.appWillStop();
    };
  }, []);

  return <View style={styles.screen}>{children}</View>;
}

/** Listens once per process, even if the screens are mounted again. */
function followAppState() {
  if (isFollowing) return;
  isFollowing = true;
  appState.onChange((state) => {
    dispatch({ type: 'App:State:Changed', state });
    if (state === 'active') {
      Lib.Lifecycle.appResumed();
      dispatch(appResumed());
      deviceEvents.send('onResume', undefined);
    } else if (state.includes('background') || state.includes('inactive')) {
      Lib.Lifecycle.appPaused();
      dispatch(appPaused());
    }
  });
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
