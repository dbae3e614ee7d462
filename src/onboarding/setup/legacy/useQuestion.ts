import { useRef } from 'react';
import type { DisableBackHandle } from '../../../account/DisableBack';
import { openNextStep, type StepProps } from '../finishStep';

export interface QuestionProps extends StepProps {
  /** Continues the onboarding when the question is a part of it. */
  onboard?: () => void;
}

/** For a question that can't be left with the back button. `back` is the ref of its `DisableBack`. */
export function useQuestion({ onboard, ...step }: QuestionProps) {
  const back = useRef<DisableBackHandle>(null);
  return {
    back,
    leave() {
      back.current?.removeBackListener();
      // When a link opens the question, `onboard` can be a text from its query.
      if (typeof onboard === 'function') onboard();
      else openNextStep(step);
    },
  };
}
