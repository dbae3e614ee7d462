import { Lib } from '../../lib/Lib';

/** Tells the server of a step that earns points, once. Answers false when it refuses the step. */
export async function earnBonus(step: string): Promise<boolean> {
  const { Member } = Lib;
  const { id } = Member.current;
  const { bonus, error } = await Member.takeOnboardingStep(step);
  if (Member.current.id !== id) return false;
  const isGranted = bonus?.status === 'granted' && bonus.bonus_name === `bonus_${step}`;
  if (isGranted && bonus.total_points != null) {
    Member.set({ ...Member.current, points: bonus.total_points });
  }
  if (error) Member.handleErrors(error);
  return !error;
}
