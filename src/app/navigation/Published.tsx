import { type PropsWithChildren, useLayoutEffect } from 'react';
import { handles, type Navigator } from '../../lib/handles';

interface Props extends PropsWithChildren {
  as: 'navigation' | 'rootNavigation' | 'tabs';
  navigation: Navigator;
}

/** Lets the rest of the app navigate this stack or tab view for as long as it is there. */
export function Published({ as, navigation, children }: Props) {
  useLayoutEffect(() => {
    handles[as] = navigation;
    return () => {
      // A new one may have taken the place already.
      if (handles[as] === navigation) handles[as] = undefined;
    };
  }, [as, navigation]);

  return children;
}
