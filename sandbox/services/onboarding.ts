import { ELITE_PURCHASE, joinElite } from '../elite';
import { nextStep, takeStep } from '../onboardingSteps';
import { refuse } from '../request';
import type { Routes } from '../routes';
import { perMember, type World } from '../world';

/** The bonuses for steps of the setup and the onboarding feed. Each is paid only once. */
const BONUSES: Record<string, { name: string; points: number }> = {
  app_tracking_enabled: { name: 'bonus_onboarding_enabled_app_tracking', points: 5000 },
  onboarding_birth_decade_answered: { name: 'bonus_onboarding_birth_decade_answered', points: 500 },
  onboarding_prize_selected: { name: 'bonus_onboarding_prize_selected', points: 500 },
};
const TRANSITION = 'test_app_transition_bonus';

const granted = perMember(() => ({ bonuses: [] as string[] }));

export function register(routes: Routes, world: World): void {
  routes.put('/api/v1/players/:player_id/onboarding/:step', ({ member, path: { step = '' } }) => {
    const bonus = BONUSES[step] ?? { name: `bonus_${step}`, points: 0 };
    const { bonuses } = granted(member);
    const isNew = !bonuses.includes(bonus.name);
    if (isNew) {
      bonuses.push(bonus.name);
      if (bonus.points) world.credit(member, bonus.points, 'Welcome bonus', 'onboarding');
    }
    if (step === 'app_tracking_enabled')
      takeStep(world, member, 'enable_app_tracking', bonus.points);
    return {
      bonus: {
        status: isNew ? 'granted' : 'already granted',
        bonus_name: bonus.name,
        points_granted: isNew ? bonus.points : 0,
        total_points: member.record.points,
      },
    };
  });

  routes.post('/api/v2/onboarding/skip_initial_redemption', ({ member }) => {
    world.setFlag(member, 'skip_onboarding_prize', true);
  });

  routes.post('/api/v2/onboarding/test_app_transition', ({ member }) => {
    const { bonuses } = granted(member);
    if (bonuses.includes(TRANSITION)) return { bonus: { status: 'already granted' } };
    bonuses.push(TRANSITION);
    world.credit(member, 10_000, 'Welcome to the new app', 'onboarding');
    return { bonus: { status: 'granted', bonus_name: TRANSITION, points_granted: 10_000 } };
  });

  routes.control({
    name: 'take-step',
    section: 'Member',
    title: 'Take the next onboarding step',
    run(member) {
      const step = nextStep(member) ?? refuse(409, 'no step is left');
      takeStep(world, member, step.type);
      return { taken: step.step };
    },
  });

  routes.post('/api/v1/players/:player_id/dev/iap', ({ member, params }) => {
    if (!world.isDeveloper(member) || params.number('revenue') < ELITE_PURCHASE)
      return { success: false };
    joinElite(world, member);
    return { success: member.record.elite === true };
  });
}
