import { SampleTarget } from '../../src/devtools/samples/sampleData';
import type { Routes } from '../routes';
import { dayOf, type Member, perMember } from '../world';
import { caller } from './caller';
import { installsOf, stepsOf } from './installedApps';

interface TrackedEvent {
  first_at: string;
  last_at: string;
  count: number;
}

const targetOf = perMember(() => ({
  profiles: [...SampleTarget.profiles, 'App Battle'],
  events: {} as Record<string, TrackedEvent>,
  counters: {} as Record<string, number>,
}));

/** The target profiles of members: their segments and past events. */
export function register(routes: Routes): void {
  const targeting = routes.under('/targeting/api/v1');

  targeting.get('/targets/player.json', (call) => {
    const member = caller(call);
    const { record } = member;
    const { profiles, counters } = targetOf(member);
    return {
      ...SampleTarget,
      player_id: record.player_id,
      programs: [record.program_slug],
      // Many members use more than one edition.
      members: { 'gridiron-universal': record.guid, [String(record.program_slug)]: record.guid },
      gender: record.gender,
      redemption_count: record.redemption_count ?? 0,
      usage_days: usageDays(member),
      attribution: { af_status: 'Organic' },
      profiles,
      profiles_json: profiles,
      events: shownEvents(member),
      ...counters,
    };
  });

  targeting.post('/targets.json', (call) => {
    targetOf(caller(call)).profiles = [...new Set(call.params.list('profiles').map(String))];
  });

  targeting.get('/targets/increment.json', (call) => {
    const { counters } = targetOf(caller(call));
    const field = call.params.text('incr_field');
    counters[field] = (counters[field] ?? 0) + call.params.number('incr_by', 1);
  });
}

export function recordEvent(member: Member, name: string): void {
  const { events } = targetOf(member);
  const now = new Date().toISOString();
  const known = events[name];
  events[name] = {
    first_at: known?.first_at ?? now,
    last_at: now,
    count: (known?.count ?? 0) + 1,
  };
}

function shownEvents(member: Member) {
  const events = Object.entries(targetOf(member).events);
  return Object.fromEntries(
    events.map(([name, { first_at, last_at, count }]) => [
      name,
      {
        first_at: phoneTime(member, first_at),
        last_at: phoneTime(member, last_at),
        count: String(count),
      },
    ]),
  );
}

/** "2021-03-02 10:15:00 -0700": this service writes times by the clock and time zone of the phone. */
function phoneTime(member: Member, time: string) {
  const { ahead, timeZone } = member;
  const date = new Date(Date.parse(time) + ahead);
  const clock = date.toLocaleTimeString('en-GB', { timeZone });
  const zone = date.toLocaleString('en', { timeZone, timeZoneName: 'longOffset' });
  const offset = /GMT(.+)/.exec(zone)?.[1] ?? '+00:00';
  return `${dayOf(member, time)} ${clock} ${offset.replace(':', '')}`;
}

/** The number of days on which an app was used for long enough. */
function usageDays(member: Member): number {
  const { active, inactive } = installsOf(member);
  const steps = [...active, ...inactive].flatMap(stepsOf);
  return new Set(steps.map(({ created_at }) => dayOf(member, created_at))).size;
}
