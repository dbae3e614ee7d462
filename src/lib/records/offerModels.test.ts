import { type Activity, ActivityModel } from './ActivityModel';
import { OfferModel } from './OfferModel';

test('the points of an offer are added up, also if some are sent as text', () => {
  const point_potential = {
    install: '12.0',
    purchase: 34,
    app_usage: 56,
    goal: '1,078',
    other: null,
  };
  const offer = new OfferModel({ id: 7, payout: 0, point_potential, unknown: 1 } as never);
  expect(offer).toMatchObject({ prettyPoints: '1,180', payout: 0.59, uid: null });
  expect(offer).not.toHaveProperty('unknown');
  expect(new OfferModel({ payout: 3, point_potential }).payout).toBe(3);
});

test.each<[boolean, Activity]>([
  [true, { challenge_type: 'goal', completed: true, total_cap: 1 }],
  [false, { challenge_type: 'goal', completed: true, total_cap: 30, total_count: 4 }],
  [true, { challenge_type: 'goal', completed: false, daily_cap: 3, daily_count: 3 }],
  [true, { challenge_type: 'app_battle_challenge', turns_required: 3, turns_count: 3 }],
  [false, { challenge_type: 'app_battle_challenge', turns_required: 3, turns_count: 2 }],
  [true, { challenge_type: 'survey_challenge', completed_at: '2026-03-01' }],
  [false, { challenge_type: 'goal', completed_at: '2026-03-01' }],
])('completed: %s for %j', (isCompleted, activity) => {
  expect(new ActivityModel(activity).is_completed).toBe(isCompleted);
});
