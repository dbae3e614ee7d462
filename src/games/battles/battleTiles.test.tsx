import { act, screen } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { answered } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import * as serverClock from '../../lib/server/serverClock';
import { Trigger } from '../../lib/Trigger';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { TileList } from '../../ui/tiles/TileList';
import { hourInSeries } from './battleHours';
import { type BattleRecord, battleFrom } from './records';
import { hourText } from './times';

const series = { id: 3, title: 'Gem Canyon', hours: ['7am', '8am', '9pm', ''] };
const battle = { id: 7, date: '2026-07-25', hour: 7, live: true, reward_points: 25_000, series };
const entry = { id: 1, player: { name: 'Maya' }, total_score: 12_345, battle };
const good = {
  'GET /v1/battle/battles': [battle],
  'GET /v1/battle/series': [series],
  'GET /v1/battle/entries/player.json': [entry],
  'GET /v1/battle/entries/winners.json': [entry],
};

const tiles = [
  ['app_battle_live', '+25,000 Jackpot!', 'Battles Happening Now'],
  ['app_battle_entries', '+12,345', 'No battles found. Join a battle and see your results here.'],
  ['app_battle_winners', 'Maya', "Today's winners by the hour."],
  ['app_battle_schedule', 'Join', 'No battles scheduled today.'],
] as const;

beforeEach(() => {
  // It is half past seven in California.
  jest.useFakeTimers({ now: new Date('2026-07-25T14:30Z') });
  Lib.Build.init();
});

const returnToApp = () =>
  act(async () => {
    Trigger.fire('App.resume');
    await answered();
  });

async function showTile(...tiles: string[]) {
  await showScreen(<TileList tiles={tiles} source="test" />);
  await act(answered);
}

test.each(tiles)('%s keeps its content when a later response is bad', async (tile, text) => {
  for (const [route, body] of Object.entries(good)) servers.answer(route, body);
  await showTile(tile);
  screen.getByText(text);
  for (const [body, status] of [[{ error: 'Later' }], [null], [[], 500]] as const) {
    for (const route of Object.keys(good)) servers.answer(route, body, status);
    await returnToApp();
    screen.getByText(text);
  }
});

test("the schedule has the phone's hours of today and begins with the current one", async () => {
  servers.answer('GET /v1/battle/series', [series]);
  await showTile('app_battle_schedule');
  const hours = screen.getAllByText(/^[\d:]+ [AP]M$/).map(({ props }) => props.children);
  expect([hours[0], hours.length]).toEqual([hourText(new Date('2026-07-25T14:00Z')), 24]);
});

test.each(tiles)('%s accepts an empty list', async (tile, _text, title) => {
  for (const route of Object.keys(good)) servers.answer(route, []);
  await showTile(tile);
  screen.getByText(title);
  expect(screen.queryByLabelText('Loading')).toBeNull();
});

test.each([
  ...tiles.map(([tile]) => tile),
  'app_battle_live app_battle_entries app_battle_winners',
])(
  '%s: one request each after the hour, also when the app came back shortly before',
  async (names) => {
    for (const [route, body] of Object.entries(good)) servers.answer(route, body);
    await showTile(...names.split(' '));
    // In the background, timers stand still.
    jest.setSystemTime(new Date('2026-07-25T14:59:55Z'));
    await returnToApp();
    const asked = () => Object.keys(good).map((route) => servers.received(route).length);
    const before = asked();
    // The server needs two seconds to decide the battles.
    await act(() => jest.advanceTimersByTimeAsync(6900));
    expect(asked()).toEqual(before);
    await act(() => jest.advanceTimersByTimeAsync(4200));
    expect(asked()).toEqual(before.map((count) => count && count + 1));
  },
);

test.each([
  ['in an open app', () => act(() => jest.advanceTimersByTimeAsync(30 * 60_000 + 5000))],
  [
    'at a return',
    () => {
      jest.setSystemTime(new Date('2026-07-25T15:00:01Z'));
      return returnToApp();
    },
  ],
])(
  'battles that the server still sends after their hour are replaced by the next ones %s',
  async (_where, passHour) => {
    servers.answer('GET /v1/battle/battles', [battle]);
    await showTile('app_battle_live');
    await passHour();
    const next = { ...battle, id: 8, series: { title: 'Turbo Tracks' } };
    servers.answer('GET /v1/battle/battles', [next]);
    await act(() => jest.advanceTimersByTimeAsync(6000));
    screen.getByText('Turbo Tracks');
  },
);

test('battles of the last hour are replaced as soon as the server has new ones', async () => {
  const battles = jest.spyOn(Lib.Battle, 'all');
  battles.mockResolvedValueOnce([battleFrom(battle, '2026-07-25T13:59:59Z') as BattleRecord]);
  const next = { ...battle, series: { title: 'Turbo Tracks' } };
  battles.mockResolvedValue([battleFrom(next) as BattleRecord]);
  await showTile('app_battle_live');
  await act(() => jest.advanceTimersByTimeAsync(6000));
  screen.getByText('Turbo Tracks');
  expect(battles).toHaveBeenCalledTimes(2);
});

test('just after midnight, a phone whose clock is slow shows the current battles', async () => {
  const midnight = TimeHelper.beginning_of_tomorrow();
  jest.setSystemTime(TimeHelper.subtract(midnight, 5, 'minutes'));
  jest.spyOn(serverClock, 'serverNow').mockReturnValue(midnight.getTime() + 300_000);
  servers.answer('GET /v1/battle/series', [{ ...series, hours: [hourInSeries(midnight)] }]);
  await showTile('app_battle_schedule');
  screen.getByText('Join');
});
