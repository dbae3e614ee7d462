import type { AnswerOptionRecord } from '../SurveysService';

/** The props of every input for answers. */
export interface AnswerInputProps {
  options: readonly AnswerOptionRecord[];
  /** The chosen options, in the order of `options`. */
  chosen: readonly AnswerOptionRecord[];
  onChange: (chosen: AnswerOptionRecord[]) => void;
}
