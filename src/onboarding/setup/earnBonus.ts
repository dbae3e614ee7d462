import { askLater } from '../../lib/askLater';
import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/points';

/**
 * Tells the server of a step that earns points, until it has decided about them. Answers false when it
 * refuses the step.
 */
export async function earnBonus(step: string): Promise<boolean> {
  const { Member } = Lib;
  const { id } = Member.current;
  const { bonus, error } = await Member.takeOnboardingStep(step);
  if (Member.current.id !== id) return false;
  if (!bonus && !error) askLater(`earnBonus.${step}`, () => earnBonus(step));
  const isGranted = bonus?.status === 'granted' && bonus.bonus_name === `bonus_${step}`;
  // What was earned while the answer was on its way counts too.
  const points = Math.max(toPoints(bonus?.total_points), toPoints(Member.current.points));
  if (isGranted) Member.set({ ...Member.current, points });
  if (error) Member.handleErrors(error);
  return !error;
}
