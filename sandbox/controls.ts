import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { bundle } from './bundle';
import { refuse, type Values } from './request';
import type { Answer, Call, Routes } from './routes';
import { DAY, MINUTE } from './time';
import { channelsOf, type Member, pointsOfToday, type World } from './world';

/** The parts of the page at /sandbox. */
const SECTIONS = [
  'Time',
  'Points and rewards',
  'Messages',
  'Apps and games',
  'Member',
  'Servers',
] as const;

/** An action on the page /sandbox, for things that the app itself can't cause. */
export interface Control {
  /** `POST /sandbox/<name>` runs the action. */
  name: string;
  title: string;
  section: (typeof SECTIONS)[number];
  /** The fields of the form, with the default value or a list of options. */
  fields?: Record<string, string | string[]>;
  run(member: Member, values: Values): Answer | Promise<Answer>;
}

/** The page /sandbox, and a route for each of its actions. */
export function registerControls(routes: Routes, world: World, controls: Control[]): void {
  routes.get('/sandbox', async () => {
    const html = await readFile(join(__dirname, 'panel/panel.html'), 'utf8');
    return new Response(html, { headers: { 'Content-Type': 'text/html; charset=utf-8' } });
  });
  routes.get('/sandbox/panel.js', async () => {
    const script = await bundle('panel/panel.ts');
    return new Response(script, { headers: { 'Content-Type': 'text/javascript' } });
  });

  routes.get('/sandbox/members', () =>
    world.members.toReversed().map((member) => ({
      player_id: member.record.player_id,
      device_id: member.deviceId,
      name: member.personal.first_name,
      points: member.record.points,
      points_today: pointsOfToday(member),
      maintenance: member.maintenance,
      time: Date.now() + member.ahead,
    })),
  );
  routes.get('/sandbox/controls', () =>
    SECTIONS.flatMap((name) => offered.filter(({ section }) => section === name)).map(
      ({ run, ...control }) => control,
    ),
  );

  const offered = [...general(world), ...controls];
  for (const { name, run } of offered) {
    routes.post(`/sandbox/${name}`, (call) => run(memberOf(call, world), call.params));
  }
}

/** Returns the member with the given ID, by default the newest one. */
function memberOf(call: Call, world: World) {
  const names = ['player_id', 'device_id', 'advertising_id'];
  if (names.some((name) => call.params.has(name))) return call.visitor;
  return world.members.at(-1) ?? refuse(422, 'there is no member yet');
}

const general = (world: World): Control[] => [
  {
    name: 'end-day',
    section: 'Time',
    title: 'Skip a day',
    run(member) {
      world.passTime(member, DAY);
      return { time: new Date().toISOString() };
    },
  },
  {
    name: 'pass-time',
    section: 'Time',
    title: 'Skip some time',
    fields: { minutes: '60' },
    run(member, values) {
      world.passTime(member, values.number('minutes') * MINUTE);
      return { time: new Date().toISOString() };
    },
  },
  {
    name: 'give-points',
    section: 'Points and rewards',
    title: 'Give points',
    fields: { points: '10000', notes: 'A gift' },
    run: (member, values) =>
      world.credit(member, values.number('points'), values.text('notes', 'A gift')),
  },
  {
    name: 'emit',
    section: 'Servers',
    title: 'Send any event',
    fields: { channel: ['member', 'player', 'device'], event: 'feature_flag_update', data: '{}' },
    run(member, values) {
      const channels: Record<string, string> = channelsOf(member);
      const channel = values.text('channel', 'member');
      world.realtime.send(channels[channel] ?? channel, values.text('event'), dataOf(values));
      return { status: 'sent' };
    },
  },
];

/** The form sends the data as text, scripts send a record. */
function dataOf(values: Values): object {
  const { data } = values.all;
  if (typeof data !== 'string') return values.record('data', {}).all;
  try {
    return JSON.parse(data || '{}');
  } catch {
    refuse(422, 'the data is not JSON');
  }
}
