import type { ComponentProps } from 'react';
import { Assets } from '../account/Assets';
import { InstructionCarousel } from './InstructionCarousel';

type Props = Omit<ComponentProps<typeof InstructionCarousel>, 'picture' | 'event'>;

/** Instructions for the help desk. */
export const SupportCarousel = (props: Props) => (
  <InstructionCarousel
    picture={Assets.zendeskInstructions}
    event="support_instructions_viewed"
    {...props}
  />
);
