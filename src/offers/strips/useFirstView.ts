import { type RefObject, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { Dimensions } from '../../ui/Dimensions';

const { SCREEN_WIDTH, SCREEN_HEIGHT } = Dimensions;

/** Calls back once: when all of the view lies on screen for the first time. Nothing reports that by itself. */
export function useFirstView(view: RefObject<View | null>, isReady: boolean, onView: () => void) {
  const latest = useRef(onView);
  latest.current = onView;
  const isSeen = useRef(false);

  useEffect(() => {
    if (!isReady || isSeen.current) return;
    const look = setInterval(() => {
      view.current?.measureInWindow((x, y, width, height) => {
        const isInside = y >= 0 && y + height <= SCREEN_HEIGHT && x + width <= SCREEN_WIDTH;
        // Behind another screen it has no size.
        if (isSeen.current || !isInside || !height || x + width <= 0) return;
        isSeen.current = true;
        clearInterval(look);
        latest.current();
      });
    }, 100);
    return () => clearInterval(look);
  }, [view, isReady]);
}
