import type { ComponentType } from 'react';

declare module '../lib/Lib' {
  interface Upcoming {
    StepProgress: ComponentType<StepProgressProps>;
  }
}

export interface StepProgressProps {
  /** One dot each. */
  steps: readonly { title?: string; points?: string }[];
  /** The first so many steps are done. */
  completed: readonly unknown[];
  width?: number;
  padding?: number;
}
