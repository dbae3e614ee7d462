import type { Routes } from '../routes';
import type { World } from '../world';
import { countEvent } from './bonuses';
import { caller } from './caller';
import { countContestEvent } from './contests';
import { noteEvent } from './targeting';

/** Takes in what the app reports that its member does. */
export function register(routes: Routes, world: World): void {
  const events = routes.under('/events/api/v1');

  // A list would make the app drop all others.
  events.get('/whitelist/clean.json', () => null);

  events.post('/track.json', (call) => {
    const member = caller(call);
    const name = call.params.text('name');
    noteEvent(member, name);
    countEvent(world, member, name);
    countContestEvent(member, name);
  });
}
