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
  ['accepted the follow', evan, 200, true],
  ['sent an empty response', '', 200, true],
  ['refused the follow', { error: 'Too many' }, 200, false],
  ['failed', {}, 500, false],
  ['sent an unreadable response', '<oops>', 200, false],
])('the heart after the server %s', async (_case, body, status, isAccepted) => {
  await show([]);
  // An accepted change stays, even if the list can't be loaded again.
  servers.silence(list);
  servers.answer(follow, body, status);
  await press();
  if (!isAccepted) {
    expect(screen.getByRole('checkbox')).not.toBeChecked();
    servers.answer(follow, evan);
    await press();
  }
  expect(screen.getByRole('checkbox')).toBeChecked();
});

test.each([
  ['accepted', 200, false],
  ['no longer knew', 404, false],
  ['failed to process', 500, true],
])('the heart after an unfollow that the server %s', async (_case, status, isFollowed) => {
  await show([evan]);
  servers.silence(list);
  servers.answer(stop, {}, status);
  await press();
  const heart = screen.getByRole('checkbox');
  if (isFollowed) expect(heart).toBeChecked();
  else expect(heart).not.toBeChecked();
});

test('unfollowing right after following also reaches the server', async () => {
  await show([]);
  servers.answer(follow, null);
  servers.silence(list);
  await press();
  servers.answer(list, [evan]);
  servers.answer(stop, {});
  await press();
  expect(servers.received(stop)).toHaveLength(1);
});

test('after an account switch, a late response shows no favourites of the former account', async () => {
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

test('hearts that scroll into view send no request', async () => {
  await show([evan]);
  screen.unmount();
  await show([]);
  expect(screen.getByRole('checkbox')).toBeChecked();
  expect(servers.received(list)).toHaveLength(1);
});
