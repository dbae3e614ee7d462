/*
 * Keeps at most one app session per member, in the `session` slot of the member's installs.
 * Starting one needs an installed app and replaces whatever session was held, while updating and
 * ending act only if the id in the path matches the held session. The replies that show a session
 * share one shape, built by shownSession.
 */
import { nextId } from '../nextId';
import type { Routes } from '../routes';
import { isPast } from '../time';
import type { Member } from '../world';
import { caller } from './caller';
import {
  type AppSession,
  findInstall,
  installsOf,
  requireInstall,
  shownInstall,
} from './installedApps';

/** Sessions of use: one app at a time, for as long as the app requests. */
export function register(routes: Routes): void {
  const network = routes.under('/orbexa/api');

  network.get('/v1/app_sessions/in_progress.json', (call) => {
    const member = caller(call);
    const { session } = installsOf(member);
    // An elapsed session isn't cleared here; it is reported as an empty object, just like no
    // session.
    return session && !isPast(session.target_end_at) ? shownSession(member, session) : {};
  });

  network.post('/v1/app_sessions.json', (call) => {
    const member = caller(call);
    const app = requireInstall(member, call.params.number('installed_app_id'));
    // The duration is in seconds: 600 puts the target end 600,000 ms from now.
    const duration = call.params.number('target_duration');
    const session: AppSession = {
      id: nextId(),
      installed_app_id: app.id,
      duration,
      target_end_at: new Date(Date.now() + duration * 1000).toISOString(),
      advertising_id: member.advertisingId,
    };
    installsOf(member).session = session;
    return shownSession(member, session);
  });

  network.put('/v1/app_sessions/:id.json', (call) => {
    const { session } = installsOf(caller(call));
    if (session?.id === Number(call.path.id)) session.duration = call.params.number('duration');
  });

  network.delete('/v1/app_sessions/:id', (call) => {
    const held = installsOf(caller(call));
    if (held.session?.id === Number(call.path.id)) held.session = null;
  });
}

/**
 * Moves advertising_id from the flat session into `device`. If the install can't be found,
 * installed_app is falsy.
 */
function shownSession(member: Member, { advertising_id, ...session }: AppSession) {
  const app = findInstall(member, session.installed_app_id);
  return {
    ...session,
    installed_app: app && shownInstall(member, app),
    device: { advertising_id },
  };
}
