import { useFocusEffect } from '@react-navigation/native';
import { Fragment, type PropsWithChildren, useCallback, useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { useHandle } from '../lib/rendering/useHandle';
import { Throttle } from '../lib/Throttle';
import { Trigger } from '../lib/Trigger';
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
    /** A home screen was rendered. Trackers start then. */
    'Home.loaded': undefined;
  }
}

interface Props extends PropsWithChildren {
  testID?: string;
  /** The name of the handle through which others scroll this page. */
  globalAssign?: 'homeRoom';
}

/** The scrolling page of rooms and home feeds. */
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

  const track = () => Throttle.daily('scroll/home/feed', () => Lib.Event.track('scroll_home_feed'));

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
        onScroll={track}
      >
        {/* The key mounts all tiles again after an account switch. */}
        <Fragment key={account}>{children}</Fragment>
      </Scroller>
      {!isLegacy && <Background />}
    </View>
  );
}

const styles = StyleSheet.create({
  // The background is as high as the screen. Inside another page, it must not cover the content below.
  page: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
});
