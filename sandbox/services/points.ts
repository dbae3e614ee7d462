import type { Routes } from '../routes';
import { dayOf, isEarned, isToday, type Member, pointsByDay, type World } from '../world';

/** Grants points to members, and lists what they have earned. */
export function register(routes: Routes, world: World): void {
  routes.post('/rewards', ({ member, params }) => {
    const points = params.number('points');
    const type = params.text('point_type', 'engagement');
    const mayTake = type === 'dev_tools' && world.isDeveloper(member);
    if (points <= 0 && !mayTake) return { status: 'There is nothing to earn here.' };
    const notes = params.text('notes', 'Mobile Points');
    // Daily bonuses have the date in their notes. Others are paid once if the request says so, except for
    // surveys, which all have the same notes.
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

/** Lists a member's rewards, newest first. `date` is only the day, `created_at` has the time. */
const rewards = (member: Member) =>
  member.history.filter(isEarned).map(({ date, points, notes }, index, { length }) => ({
    id: length - index,
    points,
    notes,
    date: dayOf(member, date),
    created_at: date,
  }));
