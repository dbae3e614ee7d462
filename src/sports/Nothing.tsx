import type { ComponentProps } from 'react';
import { Empty } from '../ui/Empty';
import { Loader } from '../ui/Loader';

export interface PartProps {
  /** Given where a part of the news is a screen of its own. */
  navigation?: object;
}

interface Props extends PartProps, Pick<ComponentProps<typeof Empty>, 'icon' | 'message'> {
  isLoading?: boolean;
}

/** Among the news a part without content leaves no gap; on a screen of its own it says what is missing. */
export function Nothing({ navigation, isLoading = false, ...empty }: Props) {
  if (!navigation) return null;
  return isLoading ? <Loader style={{ backgroundColor: 'transparent' }} /> : <Empty {...empty} />;
}
