import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { rememberAccount } from '../../lib/rememberAccount';
import { outbox } from '../../lib/server/outbox';

/** The completed steps that the server has not accepted yet. It pays for each of them once. */
const steps = outbox<string>('step of the setup', {
  send: take,
  replaces: (newer, older) => newer === older,
});

/** Earns the points that new members get for some steps of the setup. */
export const SetupBonus = {
  /** Reports a completed step to the server. Returns false when it refuses the step. */
  earn: async (step: string): Promise<boolean> => (await steps.add(step)) !== false,
};

async function take(step: string, isRepeated: boolean): Promise<boolean | undefined> {
  const { Member } = Lib;
  const isSameAccount = rememberAccount();
  const reply = await Member.takeOnboardingStep(step);
  if (!isSameAccount()) return false;
  if (!Object.keys(reply).length) return undefined;
  const { bonus, error } = reply;
  const isGranted = bonus?.status === 'granted' && bonus.bonus_name === `bonus_${step}`;
  // Points that were earned since the request are not in its response.
  const points = Math.max(toPoints(bonus?.total_points), toPoints(Member.current.points));
  if (isGranted) Member.set({ ...Member.current, points });
  else if (error && !isRepeated) Member.handleErrors(error);
  // An earlier request may have been paid although its response was lost.
  else Member.load();
  return !error;
}
