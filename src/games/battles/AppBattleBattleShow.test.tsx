import { act, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { answered, replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { serverData } from '../../lib/server/useServerData';
import { AppBattleBattleShow } from './AppBattleBattleShow';
import { battleFrom } from './records';

const leaderboard = 'GET /v1/battle/battles/7/leaderboard.json';
const offer = 'GET /v1/battle/battles/7/offer.json';
const sent = { id: 7, live: true, series: { title: 'Gem Canyon', free_turns: 5, max_turns: 30 } };

/** Sends the event for a played turn. */
let playTurn = () => {};

beforeEach(async () => {
  jest.useFakeTimers();
  Lib.Build.init();
  const bind = (_event: string, listener: () => void) => {
    playTurn = listener;
  };
  const base = { subscribe: () => ({ bind }), unsubscribe: jest.fn() };
  replaceServices({ Pusher: { base }, Modals: { alert: jest.fn(), visible: () => false } });
  servers.answer(leaderboard, { start_at: 1, entries: [] });
  await showScreen(<AppBattleBattleShow battle={battleFrom(sent)} />);
  await act(answered);
});

test('many turns at once load the leaderboard once, after the delay of this phone', async () => {
  screen.getByText('Nobody is here yet.');
  const asked = () => servers.received(leaderboard).length;
  const before = asked();
  servers.answer(leaderboard, { start_at: 1, entries: [{ id: 1, player: { name: 'Maya' } }] });
  await act(async () => {
    for (let turn = 0; turn < 20; turn += 1) playTurn();
    await jest.advanceTimersByTimeAsync(1999);
  });
  expect(asked()).toBe(before);
  await act(() => jest.advanceTimersByTimeAsync(8000));
  expect(asked()).toBe(before + 1);
  screen.getByText('Maya');
});

test('a slow leaderboard loads although turns are being played', async () => {
  const load = jest.spyOn(Lib.Battle, 'leaderboard_combined').mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 3000));
    return [{ id: 1, player: { name: 'Maya' } }];
  });
  for (let turn = 0; turn < 20; turn += 1) {
    await act(async () => {
      playTurn();
      await jest.advanceTimersByTimeAsync(1000);
    });
  }
  screen.getByText('Maya');
  load.mockRestore();
});

test('without turns left, the button does not open the game', async () => {
  const entry = { id: 1, turns: Array(15).fill({}), paid_turns: 10 };
  servers.answer('GET /v1/battle/entries/player_battle.json', entry);
  screen.unmount();
  await showScreen(<AppBattleBattleShow battle={battleFrom(sent)} />);
  await act(answered);
  screen.getByText(/0\/30/);
  await press('Join The Battle!');
  expect(servers.received(offer)).toHaveLength(0);
});

test('a live battle can be joined in every time zone, and names its winner after the hour', async () => {
  jest.setSystemTime(new Date('2026-07-25T14:59:50Z'));
  screen.unmount();
  serverData.clear();
  const leadBy = (name: string) =>
    servers.answer(leaderboard, { start_at: 1, entries: [{ id: 1, player: { name } }] });
  leadBy('Ines');
  const battle = battleFrom({ ...sent, date: '2026-07-25', hour: 2 });
  await showScreen(<AppBattleBattleShow battle={battle} />);
  await act(answered);
  screen.getByText('LIVE');
  // After the hour, the app only knows who led before, until the server responds.
  servers.silence(leaderboard);
  await act(() => jest.advanceTimersByTimeAsync(16_000));
  screen.getByText('Ines');
  expect(screen.queryByText(/LIVE|won!/)).toBeNull();
  leadBy('Maya');
  await act(() => jest.advanceTimersByTimeAsync(5_000));
  screen.getByText('Maya won!');
  expect(screen.queryByText(/LIVE|Join The Battle!/)).toBeNull();
});

test('a battle that was over when the server sent it names its winner, wherever its date is from', async () => {
  jest.setSystemTime(new Date('2026-07-25T14:00:00Z'));
  screen.unmount();
  serverData.clear();
  servers.answer(leaderboard, { start_at: 1, entries: [{ id: 1, player: { name: 'Maya' } }] });
  const battle = battleFrom({ ...sent, live: false, date: '2026-07-25', hour: 9 });
  await showScreen(<AppBattleBattleShow battle={battle} />);
  await act(answered);
  screen.getByText('Maya won!');
});

test('the join button stays if the app can neither be opened nor found', async () => {
  await press('Join The Battle!');
  expect(Lib.Modals.alert).toHaveBeenCalled();
  screen.getByText('Join The Battle!');

  servers.answer(offer, { id: 9, campaign_type: 'app_battle', app: {} });
  await press('Join The Battle!');
  screen.getByText('Install & Battle');
});

test('on an iPhone, an installed app is not offered again', async () => {
  jest.spyOn(Lib.Build, 'isIOS').mockReturnValue(true);
  servers.answer(offer, { id: 9, campaign_type: 'app_battle', app: {} });
  jest.spyOn(Lib.Orbexa.Install, 'forOffer').mockReturnValue({ id: 1 } as never);
  await press('Join The Battle!');
  expect(Lib.Modals.alert).toHaveBeenCalledWith('Please open it from your home screen.', undefined);
  screen.getByText('Join The Battle!');
});
