import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import { useHandle } from '../../lib/rendering/useHandle';
import { useIsMounted } from '../../lib/rendering/useIsMounted';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { AppAvailability } from '../../platform/appAvailability';
import { Button } from '../../ui/Button';
import { Image } from '../../ui/Image';
import { Ion } from '../../ui/icons/Ion';
import { Text } from '../../ui/Text';
import { storeLink } from '../store/storeAddress';

declare module '../../lib/handles' {
  interface Handles {
    /** True while the member uses an app for a set time. No message may open then. */
    tracking_usage?: boolean;
  }
}

interface Props {
  installedApp: InstalledApp;
  /** In seconds. */
  duration?: number;
  /** The member started this use on another phone. */
  isElsewhere?: boolean;
}

/** Opens an app and shows how much longer the member has to use it. */
export function AppLaunchTrackerView({ installedApp, duration = 180, isElsewhere = false }: Props) {
  const { AppLaunchTracker, Install, Network } = Lib.Orbexa;
  const [left, setLeft] = useState(duration);
  const isMounted = useIsMounted();
  const { offer } = installedApp;
  useHandle('tracking_usage', true);

  const launch = () => {
    AppLaunchTracker.startTimer();
    const id = Network.getAppId(installedApp) ?? '';
    const onOpened = () => Install.opened(installedApp);
    const onMissing = () => {
      AppLaunchTracker.cancel();
      Lib.Router.back();
      Lib.LinkingHelper.open(storeLink(id));
    };
    AppAvailability.launchApp(id, onOpened, onMissing);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, on mount
  useEffect(() => {
    if (!AppLaunchTracker.isTracking()) Lib.Router.back();
    else if (handles.app_state === 'paused') AppLaunchTracker.startTimer();
    else if (!isElsewhere) launch();
  }, []);

  const measure = async () => {
    const seconds = await AppLaunchTracker.timeLeft();
    if (!isMounted.current || !AppLaunchTracker.isTracking()) return;
    if (seconds) {
      setLeft(seconds);
      return;
    }
    Lib.Router.back();
    if (seconds === 0) AppLaunchTracker.complete();
    else {
      AppLaunchTracker.reset();
      Lib.Modals.alert('Could not collect usage time.', 'Sorry');
    }
    Install.index();
  };
  useTrigger('App.resume', () => !isElsewhere && measure());

  const close = () => {
    AppLaunchTracker.cancel();
    Lib.Router.back();
    if (Lib.Build.isAndroid()) askWhy(installedApp);
  };

  return (
    <View style={styles.screen}>
      <Image source={{ uri: offer?.icon ?? '' }} style={styles.icon} imageStyle={styles.rounded} />
      {isElsewhere ? (
        <Text style={styles.text}>App usage session in progress...</Text>
      ) : (
        <>
          <Text role="timer" style={styles.time}>
            {Network.targetSessionDurationString(left)}
          </Text>
          <Text style={styles.text}>Use for the above time to get your points!</Text>
          <Button
            text={offer?.call_to_action || 'Try it now'}
            buttonType="blue"
            style={styles.button}
            onPress={launch}
          />
          <Text style={styles.text}>Timer runs while you use the app</Text>
        </>
      )}
      <Pressable
        role="button"
        aria-label="Close"
        hitSlop={10}
        onPress={close}
        style={styles.close}
        testID="Close Modal Button"
      >
        <Ion name="md-close-circle" size={35} color="white" />
      </Pressable>
    </View>
  );
}

function askWhy({ bundle }: InstalledApp) {
  const trackFrozenTimer = () =>
    Lib.Event.track('app_usage_close', { reason: 'frozen timer', app: bundle });
  Lib.Modals.fork(
    'Close Usage Session',
    'Was there a problem?',
    [{ title: 'The timer is not moving', callback: trackFrozenTimer }],
    'No Problem',
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: 15,
    padding: 30,
    backgroundColor: 'black',
  },
  icon: { width: 100, height: 100 },
  rounded: { borderRadius: 20 },
  time: { color: 'white', fontSize: 60, fontWeight: 'bold', fontVariant: ['tabular-nums'] },
  text: { color: 'white', fontSize: 16, lineHeight: 22, textAlign: 'center' },
  button: { width: 300, marginTop: 0 },
  close: { position: 'absolute', top: 15, right: 15 },
});
