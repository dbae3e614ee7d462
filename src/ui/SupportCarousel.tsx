import type { ComponentProps } from 'react';
import { Assets } from '../account/Assets';
import { InstructionCarousel } from './InstructionCarousel';

type Look = Omit<ComponentProps<typeof InstructionCarousel>, 'picture' | 'event'>;

/** Instructions for the help desk. */
export const SupportCarousel = (look: Look) => (
  <InstructionCarousel
    picture={Assets.zendeskInstructions}
    event="support_instructions_viewed"
    {...look}
  />
);
