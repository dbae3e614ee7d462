/*
 * Keeps a list of limited-time bonuses for each member and serves it to the messaging routes.
 * addBonus puts a bonus in the list; countEvent then advances a matching one, pays for each event
 * and closes it at the last. A bonus stops being available once it is completed, expired by
 * request or past its end time, but it stays in the list and can still be fetched by id.
 */
import { SampleBonuses } from '../../src/devtools/samples/sampleMessages';
import { nextId } from '../nextId';
import { refuse } from '../request';
import type { Call, Routes } from '../routes';
import { DAY, HOUR, isPast } from '../time';
import { type Member, perMember, type World } from '../world';
import { caller } from './caller';

export interface Bonus {
  id: number;
  player_id: number;
  name: string;
  reward_title: string;
  points: number;
  /** Points for a single event. */
  award_points: number;
  bonus_type: string | null;
  vendor: string | null;
  rebate_minimum_redemption_points: number | null;
  event_name: string | null;
  /**
   * The number of events that complete the bonus; event_counter holds how many have happened.
   */
  event_count: number;
  event_counter: number;
  created_at: string;
  expires_at: string;
  expires_in: number;
  expires_in_units: string;
  completed_at: string | null;
  awarded_at: string | null;
  expired: boolean;
  message: { title: string; body: string; call_to_action: string; goto: string };
}

const bonusesOf = perMember(() => ({ bonuses: [] as Bonus[] }));

/** Bonuses that the messaging service offers for a limited time. */
export function register(routes: Routes): void {
  const messaging = routes.under('/messaging/api/v1');

  messaging.get('/bonuses/available.json', (call) => {
    // The first page holds the whole list, so later pages are empty.
    const isFirstPage = call.params.number('page', 1) === 1;
    return isFirstPage ? bonusesOf(caller(call)).bonuses.filter(isAvailable) : [];
  });
  messaging.get('/bonuses/:id.json', (call) => requireBonus(call));
  messaging.get('/bonuses/:id/expire.json', (call) =>
    Object.assign(requireBonus(call), { expired: true, expires_at: new Date().toISOString() }),
  );
}

/** Counts an event for the first bonus that asks for it, and pays its points. */
export function countEvent(world: World, member: Member, name: string): void {
  // New bonuses go to the front of the list, so the newest available match gets the event, and no
  // other bonus does.
  const bonus = bonusesOf(member).bonuses.find(
    (bonus) => bonus.event_name === name && isAvailable(bonus),
  );
  if (!bonus) return;
  bonus.event_counter += 1;
  world.credit(member, bonus.award_points, bonus.reward_title);
  // With an event_count of 3, the first two events stop here and the third completes the bonus.
  // Its points are already paid above.
  if (bonus.event_counter < bonus.event_count) return;
  bonus.completed_at = new Date().toISOString();
  bonus.awarded_at = bonus.completed_at;
  world.sendEvent(member, 'bonus_awarded', bonus);
}

/** Offers the member a bonus for opening three new apps, or with `changes` another one. */
export function addBonus(member: Member, changes: Partial<Bonus> = {}): Bonus {
  // The clone keeps changes to this bonus, including its nested message, out of the shared sample.
  const [sample] = structuredClone(SampleBonuses);
  if (!sample) throw new Error('There is no sample bonus');
  const { player_id } = member.record;
  // The id and player_id come last, so `changes` can't override them. Both dates are also set anew
  // below.
  const bonus: Bonus = { ...sample, ...changes, id: nextId(), player_id };
  // Units other than "days" count as hours: 3 with "days" lasts 72 hours, otherwise 3.
  const unit = bonus.expires_in_units === 'days' ? DAY : HOUR;
  bonus.created_at = new Date().toISOString();
  bonus.expires_at = new Date(Date.now() + bonus.expires_in * unit).toISOString();
  bonusesOf(member).bonuses.unshift(bonus);
  return bonus;
}

export const findBonus = (member: Member, id: number) =>
  bonusesOf(member).bonuses.find((bonus) => bonus.id === id);

const isAvailable = ({ completed_at, expired, expires_at }: Bonus) =>
  !completed_at && !expired && !isPast(expires_at);

const requireBonus = (call: Call) =>
  findBonus(caller(call), Number(call.path.id)) ?? refuse(404, 'no such bonus');
