import type { PropsWithChildren } from 'react';
import type { Navigator } from '../../lib/handles';
import { useHandle } from '../../lib/useHandle';

interface Props extends PropsWithChildren {
  as: 'navigation' | 'rootNavigation' | 'tabs';
  navigation: Navigator;
}

/** Lets the rest of the app navigate this stack or tab view for as long as it is there. */
export function Published({ as, navigation, children }: Props) {
  useHandle(as, navigation);
  return children;
}
