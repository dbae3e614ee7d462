import { createContext, type Ref, useContext, useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { Dimensions } from './Dimensions';

type Listener = () => void;

interface Props extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

const Moved = createContext<Set<Listener> | undefined>(undefined);

/** A scrolling page with long lists. Each list grows when its `EndMark` comes near. */
export function Scroller({ onScroll, children, ...props }: Props) {
  const [listeners] = useState(() => new Set<Listener>());
  return (
    <ScrollView
      scrollEventThrottle={100}
      onScroll={(event) => {
        onScroll?.(event);
        for (const listener of listeners) listener();
      }}
      {...props}
    >
      <Moved value={listeners}>{children}</Moved>
    </ScrollView>
  );
}

/**
 * Marks the end of a list, and calls back while it is less than a screen away. It checks this after scrolling
 * and after each render. Outside a `Scroller`, the distance is unknown, so it always calls back.
 */
export function EndMark({ onNear }: { onNear: Listener }) {
  const mark = useRef<View>(null);
  const listeners = useContext(Moved);

  useEffect(() => {
    if (!listeners) {
      onNear();
      return;
    }
    const check = () =>
      mark.current?.measureInWindow((_left, top, width) => {
        // The width is 0 while another screen covers this one.
        if (width && top < 2 * Dimensions.SCREEN_HEIGHT) onNear();
      });
    check();
    listeners.add(check);
    return () => {
      listeners.delete(check);
    };
  });
  return <View ref={mark} collapsable={false} style={styles.mark} />;
}

const styles = StyleSheet.create({ mark: { width: '100%', height: 1 } });
