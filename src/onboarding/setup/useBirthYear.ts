import { Lib } from '../../lib/Lib';
import { useViewed } from '../../lib/tracking/useViewed';
import type { StepProps } from './finishStep';
import { useAnswer } from './useAnswer';
import { useFirstCards } from './useFirstCards';

/** The common part of both versions of the age step. `wait` is passed to `finishStep`. */
export function useBirthYear(step: StepProps, wait: number) {
  const { isSaving, save } = useAnswer(step, { wait, menuWait: 0, source: 'age_picker' });
  useFirstCards();
  useViewed('age_question_impression');

  return {
    isSaving,
    async saveYear(birth_year: number | string) {
      const isSaved = await save({ birth_year, birthday: `${birth_year}-01-01` });
      if (isSaved && step.fromMenu !== true) {
        Lib.Event.track('onboarding_birth_year_selected_complete');
      }
    },
  };
}
