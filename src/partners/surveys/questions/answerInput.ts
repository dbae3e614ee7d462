import type { AnswerOptionRecord } from '../SurveysService';

/** One way to answer a question. */
export interface AnswerInputProps {
  options: readonly AnswerOptionRecord[];
  /** In the order of the options. */
  chosen: readonly AnswerOptionRecord[];
  onChange: (chosen: AnswerOptionRecord[]) => void;
}
