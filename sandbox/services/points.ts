import type { Routes } from '../routes';
import { dayOf, isEarned, isToday, type Member, pointsByDay, type World } from '../world';

/** Points that the app grants, and what was earned so far. */
export function register(routes: Routes, world: World): void {
  routes.post('/rewards', ({ member, params }) => {
    const points = params.number('points');
    const type = params.text('point_type', 'engagement');
    const mayTake = type === 'dev_tools' && world.isDeveloper(member);
    if (points <= 0 && !mayTake) return { status: 'There is nothing to earn here.' };
    const notes = params.text('notes', 'Mobile Points');
    // The notes of daily bonuses name their day; others ask to be paid never again. Each survey of the
    // exchange pays.
    const isPaidOnce =
      (params.text('exp', '') === 'never' && notes !== 'Completed Innovate Survey') ||
      /^(Daily Bonus|Use Every Day) /.test(notes);
    if (isPaidOnce && member.history.some((entry) => entry.notes === notes)) {
      return { status: 'You already earned these points.' };
    }
    return { status: 'success', ...world.credit(member, points, notes, type) };
  });

  routes.get('/member/daily_points_history.json', ({ member }) => pointsByDay(member));

  routes.get('/member/reward_history.json', ({ member }) => rewards(member).slice(0, 100));

  routes.get('/member/rewards.json', ({ member, params }) => {
    const size = params.number('per_page', 500);
    const start = (params.number('page', 1) - 1) * size;
    return rewards(member).slice(start, start + size);
  });

  routes.get('/rewards/daily_points_by_type.json', ({ member }) => {
    const sums: Record<string, number> = {};
    for (const { date, points, type } of member.history.filter(isEarned)) {
      if (isToday(member, date)) sums[type] = (sums[type] ?? 0) + points;
    }
    return sums;
  });
}

/** Newest first. The `date` is only a day, the full time is in `created_at`. */
const rewards = (member: Member) =>
  member.history.filter(isEarned).map(({ date, points, notes }, index, { length }) => ({
    id: length - index,
    points,
    notes,
    date: dayOf(member, date),
    created_at: date,
  }));
