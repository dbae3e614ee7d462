import { NavigationContext } from '@react-navigation/native';
import { cloneElement, type ReactElement, useContext, useEffect, useState } from 'react';
import { changes } from './changes';

/**
 * Re-renders the component whenever the data of services may have changed, so that it can read them while
 * rendering. Screens, tiles, modals and the toolbar do this for everything in them. Only a `memo`, or an
 * element that is created once, needs a call of its own. Hidden screens are updated when they are shown.
 */
export function useLive() {
  const screen = useContext(NavigationContext);
  const [, rerender] = useState(changes.latest);

  useEffect(() => {
    const catchUp = () => {
      if (!screen || screen.isFocused()) rerender(changes.latest());
    };
    // The data may have changed since the component was rendered.
    catchUp();
    const stops = [changes.subscribe(catchUp), screen?.addListener('focus', catchUp)];
    return () => {
      for (const stop of stops) stop?.();
    };
  }, [screen]);
}

/** Re-renders an element that is created only once. */
export function Live({ children }: { children: ReactElement }) {
  useLive();
  return cloneElement(children);
}
