import type { PropsWithChildren } from 'react';
import { Page } from '../ui/Page';
import { RoomHeader } from '../ui/RoomHeader';

/** A screen for developers, under a title of two words: "NAV MAP". */
export const ToolPage = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <Page solid>
    <RoomHeader title={title} />
    {children}
  </Page>
);
