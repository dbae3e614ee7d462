import type { ComponentProps } from 'react';
import { Empty } from '../ui/Empty';
import { NoRows } from '../ui/List';

export interface PartProps {
  /** Given where a part of the news is a screen of its own. */
  navigation?: object;
}

interface Props
  extends PartProps,
    Pick<ComponentProps<typeof NoRows>, 'list' | 'what'>,
    Pick<ComponentProps<typeof Empty>, 'icon' | 'message'> {}

/** Among the news a part without content leaves no gap; on a screen of its own it says what is missing. */
export function Nothing({ navigation, list, what, ...message }: Props) {
  if (!navigation) return null;
  const empty = <Empty {...message} />;
  // Some editions have nothing to ask for.
  return list.isLoading || list.hasFailed ? (
    <NoRows list={list} what={what} empty={empty} />
  ) : (
    empty
  );
}
