import type { PropsWithChildren } from 'react';
import type { Navigator } from '../../lib/handles';
import { useHandle } from '../../lib/rendering/useHandle';

declare module '../../lib/handles' {
  interface Handles {
    /** The inner stack: all navigation after the setup. */
    navigation?: Navigator;
    /** The root stack: setup screens, blocking screens and the main app. */
    rootNavigation?: Navigator;
    /** The tab view with its rooms. */
    tabs?: Navigator;
  }
}

interface Props extends PropsWithChildren {
  as: 'navigation' | 'rootNavigation' | 'tabs';
  navigation: Navigator;
}

/** Publishes a navigator in `handles` while it is mounted. */
export function Published({ as, navigation, children }: Props) {
  useHandle(as, navigation);
  return children;
}
