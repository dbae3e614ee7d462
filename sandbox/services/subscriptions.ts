import { refuse } from '../request';
import type { Routes } from '../routes';
import { perMember } from '../world';

interface Subscription {
  id: number;
  player_id: number;
  key_type: string;
  key: string;
}

const followed = perMember(() => ({ subscriptions: [] as Subscription[] }));

/** The teams and players that a member follows. */
export function register(routes: Routes): void {
  routes.get('/subscriptions', ({ member }) => followed(member).subscriptions);

  routes.post('/subscriptions.json', ({ member, params }) => {
    const wanted = params.record('subscription');
    const key_type = wanted.text('key_type');
    const key = wanted.text('key');
    const { subscriptions } = followed(member);
    const known = subscriptions.find((entry) => entry.key === key && entry.key_type === key_type);
    if (known) return known;

    const id = subscriptions.reduce((last, entry) => Math.max(last, entry.id), 0) + 1;
    const subscription = { id, player_id: member.record.player_id, key_type, key };
    subscriptions.push(subscription);
    return subscription;
  });

  routes.delete('/subscriptions/:id', ({ member, path }) => {
    const { subscriptions } = followed(member);
    const index = subscriptions.findIndex((entry) => String(entry.id) === path.id);
    if (index < 0) refuse(404, 'no such subscription');
    subscriptions.splice(index, 1);
    return { status: 'success' };
  });
}
