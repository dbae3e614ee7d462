import type { PropsWithChildren } from 'react';
import { Page } from '../ui/Page';
import { RoomHeader } from '../ui/RoomHeader';

/** A screen for developers with a title of two words, such as "NAV MAP". */
export const ToolPage = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <Page solid>
    <RoomHeader title={title} />
    {children}
  </Page>
);
