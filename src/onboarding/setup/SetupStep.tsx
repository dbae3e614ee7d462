import type { ComponentProps } from 'react';
import { Lib } from '../../lib/Lib';
import { Page } from '../../ui/Page';
import { OnboardingHeader } from './OnboardingHeader';

interface Props extends ComponentProps<typeof Page> {
  /** The title, such as "YOUR AGE". Steps without it have a title of their own. */
  title?: string;
}

/** The page of a setup step, without the toolbar. */
export const SetupStep = ({ title, children, ...page }: Props) => (
  <Page solid {...page}>
    <Lib.DevHeader />
    {title !== undefined && <OnboardingHeader title={title} />}
    {children}
  </Page>
);
