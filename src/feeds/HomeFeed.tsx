import { useFocusEffect } from '@react-navigation/native';
import {
  createContext,
  Fragment,
  type PropsWithChildren,
  useCallback,
  useContext,
  useEffect,
  useRef,
  useState,
} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { Colors } from '../account/Colors';
import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { Throttle } from '../lib/Throttle';
import { Trigger } from '../lib/Trigger';
import { useHandle } from '../lib/useHandle';
import { Background } from '../ui/Background';
import { Scroller } from '../ui/Scroller';

interface ScrollShell {
  scrollTo(position: { x: number; y: number; animated: boolean }): void;
}

declare module '../lib/handles' {
  interface Handles {
    homeRoom?: ScrollShell;
  }
}

declare module '../lib/Trigger' {
  interface Events {
    /** A home screen is there: trackers start on it. */
    'Home.loaded': undefined;
  }
}

interface Props extends PropsWithChildren {
  testID?: string;
  /** The handle under which others scroll this page. */
  globalAssign?: 'homeRoom';
}

type Listener = () => void;

// How far above the end of the page its tiles are told to load more.
const nearEnd = 500;
const NearEnd = createContext<Set<Listener> | undefined>(undefined);

/** The scrolling page that rooms and home feeds draw their tiles in. */
export function HomeFeed({ children, testID, globalAssign }: Props) {
  const scrollView = useRef<ScrollView>(null);
  const [shell] = useState<ScrollShell>(() => ({
    scrollTo: (position) => scrollView.current?.scrollTo(position),
  }));
  useHandle('homeRoom', globalAssign && shell);

  useEffect(() => Trigger.fire('Home.loaded'), []);
  useFocusEffect(
    useCallback(() => {
      handles.toolbarDots?.remove();
      handles.toolbar?.updateToolbar();
    }, []),
  );

  const [listeners] = useState(() => new Set<Listener>());
  /** How high the page was when its tiles were last told of its end; 0 away from there. */
  const toldAtHeight = useRef(0);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    Throttle.daily('scroll/home/feed', () => Lib.Event.track('scroll_home_feed'));
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const below = contentSize.height - layoutMeasurement.height - contentOffset.y;
    const height = below < nearEnd ? contentSize.height : 0;
    if (height === toldAtHeight.current) return;
    toldAtHeight.current = height;
    if (height) for (const listener of listeners) listener();
  };

  const isLegacy = Lib.Mentorix.getHomeRoute() === 'home_feed6';
  const account = Lib.Member.current.id;
  return (
    <View style={[styles.page, isLegacy && { backgroundColor: Colors.offWhite2 }]}>
      <Scroller
        ref={scrollView}
        testID={testID}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        nestedScrollEnabled
        onScroll={onScroll}
      >
        <NearEnd value={listeners}>
          {/* With another account every tile begins anew. */}
          <Fragment key={account}>{children}</Fragment>
        </NearEnd>
      </Scroller>
      {!isLegacy && <Background />}
    </View>
  );
}

/** Calls back each time the member comes near the end of the page that the tile is on. */
export function useNearEnd(listener: Listener) {
  const listeners = useContext(NearEnd);
  const latest = useRef(listener);
  latest.current = listener;
  useEffect(() => {
    const call = () => latest.current();
    listeners?.add(call);
    return () => {
      listeners?.delete(call);
    };
  }, [listeners]);
}

const styles = StyleSheet.create({
  // The backdrop is a screen high. Inside another page it must not cover what follows.
  page: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
});
