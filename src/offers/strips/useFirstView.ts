import { type RefObject, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { Dimensions } from '../../ui/Dimensions';

const { SCREEN_WIDTH, SCREEN_HEIGHT } = Dimensions;

/**
 * Calls `onView` once, when the whole view is on screen for the first time. React Native has no event for
 * that.
 */
export function useFirstView(view: RefObject<View | null>, isReady: boolean, onView: () => void) {
  const latest = useRef(onView);
  latest.current = onView;
  const isSeen = useRef(false);

  useEffect(() => {
    if (!isReady || isSeen.current) return;
    const timer = setInterval(() => {
      view.current?.measureInWindow((x, y, width, height) => {
        const isInside = y >= 0 && y + height <= SCREEN_HEIGHT && x + width <= SCREEN_WIDTH;
        // A view behind another screen has no size.
        if (isSeen.current || !isInside || !height || x + width <= 0) return;
        isSeen.current = true;
        clearInterval(timer);
        latest.current();
      });
    }, 100);
    return () => clearInterval(timer);
  }, [view, isReady]);
}
