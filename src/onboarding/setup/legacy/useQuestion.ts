import { useRef } from 'react';
import type { DisableBackHandle } from '../../../account/DisableBack';
import { goOn, type StepProps } from '../finishStep';

export interface QuestionProps extends StepProps {
  /** Goes on with what asks, where the question shows in its place. */
  onboard?: () => void;
}

/** For a question that the back button does not leave: `back` is for its `DisableBack`. */
export function useQuestion({ onboard, ...step }: QuestionProps) {
  const back = useRef<DisableBackHandle>(null);
  return {
    back,
    leave() {
      back.current?.removeBackListener();
      // A link may bring a text by this name.
      if (typeof onboard === 'function') onboard();
      else goOn(step);
    },
  };
}
