import { act, screen, userEvent } from '@testing-library/react-native';
import { servers } from '../../test/servers';
import { answered, replaceServices } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import { serverData } from '../lib/server/useServerData';
import { Heart } from './Heart';

const list = 'GET /subscriptions';
const follow = 'POST /subscriptions.json';
const stop = 'DELETE /subscriptions/7';
const evan = { id: 7, key_type: 'player', key: 'evan' };

beforeEach(() => {
  jest.useFakeTimers();
  serverData.clear();
  replaceServices({ Event: { track: jest.fn() } });
  Lib.Member.set({ id: 1, player_id: 11, features: [] });
});

async function show(followed: object[]) {
  servers.answer(list, followed);
  await showScreen(<Heart key_type="player" slug="evan" />);
  await act(answered);
}

async function press() {
  await userEvent.press(screen.getByRole('checkbox'));
  await act(answered);
}

test.each([
  ['agrees', evan, 200, true],
  ['agrees without a word', '', 204, true],
  ['refuses', { error: 'Too many' }, 200, false],
  ['fails', {}, 500, false],
  ['talks rubbish', '<oops>', 200, false],
])('the heart shows what a server has taken that %s', async (_case, body, status, isTaken) => {
  await show([]);
  // What it agreed to holds also when the list does not come again.
  servers.silence(list);
  servers.answer(follow, body, status);
  await press();
  if (!isTaken) {
    expect(screen.getByRole('checkbox')).not.toBeChecked();
    servers.answer(follow, evan);
    await press();
  }
  expect(screen.getByRole('checkbox')).toBeChecked();
});

test.each([
  ['agrees', 200, false],
  ['has forgotten the follow', 404, false],
  ['fails', 500, true],
])('an unfollow holds when the server %s', async (_case, status, isFollowed) => {
  await show([evan]);
  servers.silence(list);
  servers.answer(stop, {}, status);
  await press();
  const heart = screen.getByRole('checkbox');
  if (isFollowed) expect(heart).toBeChecked();
  else expect(heart).not.toBeChecked();
});

test('a follow that is undone at once is undone on the server too', async () => {
  await show([]);
  servers.answer(follow, null);
  servers.silence(list);
  await press();
  servers.answer(list, [evan]);
  servers.answer(stop, {});
  await press();
  expect(servers.received(stop)).toHaveLength(1);
});

test('the next account finds no favourites of the former one, also when an answer is late', async () => {
  await show([]);
  servers.answer(follow, evan);
  servers.answer(list, []);
  await act(async () => {
    const late = Lib.Subscription.subscribe('player', 'evan');
    Lib.Member.set({ id: 2, player_id: 12, features: [] });
    await late;
  });
  await act(answered);
  expect(screen.getByRole('checkbox')).not.toBeChecked();
});

test('hearts that come into view ask no server again', async () => {
  await show([evan]);
  screen.unmount();
  await show([]);
  expect(screen.getByRole('checkbox')).toBeChecked();
  expect(servers.received(list)).toHaveLength(1);
});
