import { act, screen, userEvent } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { answered, replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { FeaturedRedemption } from './FeaturedRedemption';

const recent = 'GET /programs/gleam-play/tiles/redemptions.json';
const reward = 'POST /rewards';

const TwoPlaces = () => (
  <>
    <FeaturedRedemption tile />
    <FeaturedRedemption buttonOnly />
  </>
);

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init({ PROGRAM_ID: 'gleam-play' });
  Lib.Program.current = { slug: 'gleam-play', name: 'Gleam Play' };
  Lib.Member.set({ id: 1, player_id: 11, points: 0, features: [] });
  replaceServices({ Event: { track: jest.fn() } });
});

test('a fist bump pays the points on its button, and disables all of these buttons for ten seconds', async () => {
  servers.answer(reward, { status: 'success', balance: 7 });
  Lib.RandomReward.set('high5', 7);
  await showScreen(<TwoPlaces />);
  const [button] = screen.getAllByText('Fist Bump!');
  if (button) await userEvent.press(button);
  const paid = () => servers.received(reward).map(({ params }) => params.points);
  // The points must not wait: the member may close the app at once.
  expect(paid()).toEqual([7]);
  act(() => Lib.RandomReward.set('high5', 15));
  expect(screen.getAllByText(/^Come back in/)).toHaveLength(2);

  await act(() => jest.advanceTimersByTimeAsync(9000));
  expect(paid()).toEqual([7]);
  expect(Lib.Event.track).toHaveBeenCalledWith('fist_bump', { copy: 'Fist Bump!' });
  expect(screen.queryByText('Fist Bump!')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(screen.getAllByText('Fist Bump!')).toHaveLength(2);
});

test.each([
  ['a redemption', [null, { name: 'Robin', prize: { title: 'Mug' } }], 'Robin just redeemed', 0],
  ['no redemption', [], 'Love Gleam Play?', 1],
  ['an error', { error: 'Oops' }, 'Love Gleam Play?', 0],
])('above the button, after %s', async (_case, body, text, removals) => {
  const removeStep = jest.fn();
  replaceServices({ Guide: { removeStep } });
  servers.answer(recent, body);
  await showScreen(<FeaturedRedemption />);
  await act(answered);
  expect(screen.getByText(text)).toBeVisible();
  expect(removeStep).toHaveBeenCalledTimes(removals);
});
