import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { rememberAccount } from '../../lib/rememberAccount';
import { outbox } from '../../lib/server/outbox';

/** The steps that the server has to hear of. It pays for each of them once. */
const steps = outbox<string>('step of the setup', {
  send: take,
  replaces: (newer, older) => newer === older,
});

/** The points that a new member gets for answers and permissions. */
export const SetupBonus = {
  /** Tells the server of a step that earns points. Answers false when it refuses the step. */
  earn: async (step: string): Promise<boolean> => (await steps.add(step)) !== false,
};

async function take(step: string, isRepeated: boolean): Promise<boolean | undefined> {
  const { Member } = Lib;
  const isSameAccount = rememberAccount();
  const { bonus, error } = await Member.takeOnboardingStep(step);
  if (!isSameAccount()) return false;
  if (!bonus && !error) return undefined;
  const isGranted = bonus?.status === 'granted' && bonus.bonus_name === `bonus_${step}`;
  // What was earned while the answer was on its way counts too.
  const points = Math.max(toPoints(bonus?.total_points), toPoints(Member.current.points));
  if (isGranted) Member.set({ ...Member.current, points });
  else if (error && !isRepeated) Member.handleErrors(error);
  // An earlier request may have been paid for.
  else Member.load();
  return !error;
}
