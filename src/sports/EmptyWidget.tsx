import type { ComponentProps } from 'react';
import { Empty } from '../ui/Empty';
import { ListStatus } from '../ui/List';

export interface WidgetProps {
  /** Set if a widget of the news feed is opened as a screen of its own. */
  navigation?: object;
}

interface Props
  extends WidgetProps,
    Pick<ComponentProps<typeof ListStatus>, 'list' | 'what'>,
    Pick<ComponentProps<typeof Empty>, 'icon' | 'message'> {}

/** Shown for a widget without content. In the news feed, it is empty. On a screen, it shows a message. */
export function EmptyWidget({ navigation, list, what, ...message }: Props) {
  if (!navigation) return null;
  const empty = <Empty {...message} />;
  // Some editions don't request anything.
  return list.isLoading || list.hasFailed ? (
    <ListStatus list={list} what={what} empty={empty} />
  ) : (
    empty
  );
}
