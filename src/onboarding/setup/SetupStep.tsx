import type { ComponentProps } from 'react';
import { Lib } from '../../lib/Lib';
import { Page } from '../../ui/Page';
import { OnboardingHeader } from './OnboardingHeader';

interface Props extends ComponentProps<typeof Page> {
  /** "YOUR AGE"; a step without one draws its own. */
  title?: string;
}

/** The body of a step of the setup. The stack brings the toolbar. */
export const SetupStep = ({ title, children, ...page }: Props) => (
  <Page solid {...page}>
    <Lib.DevHeader />
    {title !== undefined && <OnboardingHeader title={title} />}
    {children}
  </Page>
);
