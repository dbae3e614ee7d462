import { NavigationContext } from '@react-navigation/native';
import { cloneElement, type ReactElement, useContext, useEffect, useState } from 'react';
import { changes } from './changes';

/**
 * Draws the component anew whenever something may have changed, so that it asks the services while it
 * draws and shows what is true. Screens, tiles, modals and the toolbar do this for all that is in them;
 * only what React keeps, a `memo` or an element made once, begins with it. What another screen hides
 * catches up when it comes to the front.
 */
export function useLive() {
  const screen = useContext(NavigationContext);
  const [, draw] = useState(changes.latest);

  useEffect(() => {
    const catchUp = () => {
      if (!screen || screen.isFocused()) draw(changes.latest());
    };
    // What has changed since it was drawn.
    catchUp();
    const stops = [changes.follow(catchUp), screen?.addListener('focus', catchUp)];
    return () => {
      for (const stop of stops) stop?.();
    };
  }, [screen]);
}

/** Keeps an element live that was made once. */
export function Live({ children }: { children: ReactElement }) {
  useLive();
  return cloneElement(children);
}
