import type { Member, World } from './world';

/** The smallest purchase that counts, in dollars. */
export const ELITE_PURCHASE = 4.99;
const BONUS = 45_000;

/** Members who buy something in an app before their first reward join the elite. */
export function joinElite(world: World, member: Member): void {
  const { record } = member;
  if (record.elite || record.redemption_count) return;
  record.elite = true;
  record.elite_joined_at = new Date().toISOString();
  for (const feature of record.features ?? []) {
    if (feature.slug === 'onboarding_elite') feature.data = { elite: true };
  }
  world.sendEvent(member, 'elite_joined_via_purchase', {});
}

/** After their first reward, elite members get the points for a second one. */
export function payElite(world: World, member: Member): void {
  const { elite, redemption_count } = member.record;
  if (!elite || redemption_count !== 1) return;
  world.credit(member, BONUS, 'Purchase bonus', 'elite');
  world.sendEvent(member, 'elite_onboarding_completed', {});
}
