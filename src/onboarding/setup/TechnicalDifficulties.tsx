import { useEffect, useState } from 'react';
import { Animated, Image, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useSelector, useStore } from 'react-redux';
import { Assets } from '../../account/Assets';
import { isAppReady } from '../../app/state/selectors';
import type { AppState } from '../../app/state/store';
import { dispatch, setOperations } from '../../lib/actions';
import { Debug } from '../../lib/Debug';
import { Lib } from '../../lib/Lib';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { Store } from '../../lib/Store';
import { usePolling } from '../../lib/server/usePolling';
import { Background } from '../../ui/Background';
import { Dimensions } from '../../ui/Dimensions';
import { fontFamily } from '../../ui/font';
import { Text } from '../../ui/Text';
import { showOnly } from './finishStep';
import { LoaderInit } from './LoaderInit';
import { usePassed } from './usePassed';

interface Props {
  /** True when the page has replaced the app, which it opens again after the outage. */
  fromRoot?: boolean;
  /** True when a developer has opened the page to look at it. */
  fromMenu?: boolean;
  forceSystemMaintenanceMessage?: boolean;
}

const loaderTime = 8_000;
const recheckDelay = 200;
const retryTime = 10_000;

/** Tells the member about an outage, and opens the app as soon as the servers respond. */
export function TechnicalDifficulties(props: Props) {
  const { fromRoot = false, fromMenu = false, forceSystemMaintenanceMessage = false } = props;
  const message = useSelector(maintenanceMessage);
  const [isLaunching, setLaunching] = useState(!fromMenu);
  const [scale] = useState(() => new Animated.Value(0.5));

  useEffect(() => {
    const timer = setTimeout(() => {
      setLaunching(false);
      scale.setValue(0.3);
      Animated.spring(scale, { toValue: 1, friction: 1, useNativeDriver: true }).start();
      if (Lib.Member.anonymous()) reportOutage();
    }, loaderTime);
    return () => clearTimeout(timer);
  }, [scale]);

  useRetries();
  useReopenApp(fromRoot);

  if (isLaunching) return <LoaderInit text="Launching..." />;
  if (message || forceSystemMaintenanceMessage) {
    return (
      <View style={styles.maintenance}>
        <View style={styles.card}>
          <Animated.View style={{ transform: [{ scale }] }}>
            <Text style={[styles.title, styles.bold]}>JUST A SEC!</Text>
          </Animated.View>
          <ScrollView style={styles.messageBox}>
            <Text style={styles.message}>{message}</Text>
          </ScrollView>
          <Image
            source={{ uri: Assets.img('404_plugs.png') }}
            resizeMode="contain"
            style={styles.plugs}
          />
          <SupportChat location="system_maintenance" />
        </View>
        <Background />
      </View>
    );
  }
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.pageContent}>
        <Image
          source={{ uri: Assets.img('extinguisher.png') }}
          resizeMode="cover"
          style={styles.extinguisher}
        />
        <Animated.View style={{ transform: [{ scale }] }}>
          <Text style={styles.title}>{'  Uh Oh...'}</Text>
        </Animated.View>
        <Text style={styles.message}>
          Looks like we're experiencing some technical difficulties right now. Please check back
          with us in 15 minutes. We apologize for the inconvenience.
        </Text>
        <View style={styles.blame}>
          <Text style={styles.blameText}>I blame the new guy </Text>
          <Text style={styles.emoji}>🤫</Text>
        </View>
      </ScrollView>
      <SupportChat location="technical_difficulties" />
    </View>
  );
}

/** The maintenance message from the runtime settings or, without one, from a failed response. */
const maintenanceMessage = ({ config, operations }: AppState) =>
  String(config.system_maintenance || operations.system_maintenance || '');

/** Retries every ten seconds, and at each return to the app. */
function useRetries() {
  // The first retry waits too, because the same requests have just failed.
  usePolling(usePassed(retryTime), retry, retryTime);
  useTrigger('App.resume', retry);
}

function retry() {
  const { Config, Member } = Lib;
  if (!Config.val('features')) Config.load('runtime');
  if (Member.anonymous()) Member.deviceSignin(Member.deviceId());
  else Member.load();
}

/** Opens the app as soon as everything that it needs has been loaded. */
function useReopenApp(isOpen: boolean) {
  const store = useStore<AppState>();
  const leave = () => {
    if (!isOpen || Lib.Member.anonymous() || !isAppReady(store.getState())) return;
    dispatch(setOperations({ status: 'up', system_maintenance: '' }));
    showOnly(Lib.RouteSelector.next());
  };
  useTrigger(['Member.loaded', 'Member.signin', 'Config.loaded'], leave);

  // The member's record may have been loaded while this page was opening.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, on mount
  useEffect(() => {
    if (!Lib.Member.anonymous()) return;
    const timer = setTimeout(leave, recheckDelay);
    return () => clearTimeout(timer);
  }, []);
}

function reportOutage() {
  Debug.log('__TECHNICAL_DIFFICULTIES__', 'Reporting member data outage');
  Lib.Event.track('member_retrieval_error', { ...Store.get('account:member', {}) });
}

/** The help desk opens only for members who are signed in. */
const SupportChat = ({ location }: { location: string }) =>
  Lib.Member.anonymous() ? null : <Lib.SupportButton location={location} />;

const { SCREEN_WIDTH } = Dimensions;
const styles = StyleSheet.create({
  maintenance: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: {
    width: SCREEN_WIDTH - 60,
    height: 500,
    padding: 15,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: '#fff',
  },
  title: {
    fontSize: 50,
    textAlign: 'center',
    fontFamily: Platform.select({
      ios: 'Helvetica',
      android: 'sans-serif-light',
      default: fontFamily,
    }),
    fontWeight: '100',
  },
  bold: { fontWeight: 'bold' },
  messageBox: { height: 200, flexGrow: 0, alignSelf: 'stretch' },
  message: { fontSize: 16, lineHeight: 30, textAlign: 'center' },
  // Leaves room for the help button.
  plugs: { width: '100%', height: 60, marginBottom: 60 },
  page: { flex: 1, backgroundColor: '#fff' },
  pageContent: { alignItems: 'center', padding: 10 },
  extinguisher: { width: SCREEN_WIDTH - 20, height: 380 },
  blame: { flexDirection: 'row', alignItems: 'center', marginTop: 10, marginBottom: 120 },
  blameText: { fontSize: 12, fontStyle: 'italic', fontWeight: '200' },
  emoji: { fontSize: 20 },
});
