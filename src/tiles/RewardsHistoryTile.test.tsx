/*
 * Renders the past rewards against prepared server answers for two requests, the orders and the
 * member's personal data. The tests differ in which answers exist and when they are registered;
 * act(answered) lets them arrive before the text is checked.
 */
import { act, screen } from '@testing-library/react-native';
import { press } from '../../test/press';
import { servers } from '../../test/servers';
import { answered } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import { RewardsHistoryTile } from './RewardsHistoryTile';

const orders = 'GET /api/v3/redemptions.json';
const person = 'GET /api/v3/member/pii.json';

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  Lib.JWT.remove();
});

test.each([
  ['has no orders', [], 200, /haven't claimed any rewards yet/],
  ['is in trouble', '<html>', 500, /did not load/],
  ['refuses them', { status: 'unauthorized' }, 200, /Reverify your account/],
])(
  'the member has to verify the account only after a refusal: the server %s',
  async (_case, body, status, text) => {
    servers.answer(orders, body, status);
    // Only the refusal goes without an answer for the personal data. The other two rows have one,
    // so their texts must come from the state of the orders.
    if (!String(text).includes('Reverify')) servers.answer(person, { first_name: 'Ann' });
    await showScreen(<RewardsHistoryTile />);
    await act(answered);
    screen.getByText(text);
  },
);

test('past rewards that did not load can be requested again', async () => {
  servers.answer(person, { first_name: 'Ann' });
  await showScreen(<RewardsHistoryTile />);
  await act(answered);
  // Registered only after the first load, which found no answer for the orders. 'Coffee' can
  // therefore appear only if the button really sends a new request.
  servers.answer(orders, [{ id: 1, prize: { name: 'Coffee' } }]);
  await press('Try Again');
  screen.getByText('Coffee');
});

test('the count includes all rewards, not only those of the first page', async () => {
  servers.answer(person, { first_name: 'Ann' });
  servers.answer(orders, [{ id: 1, prize: { name: 'Coffee' } }]);
  // One loaded order stands against a count of 400, and the larger number has to win.
  Lib.Member.set({ id: 1, redemption_count: 400 });
  await showScreen(<RewardsHistoryTile />);
  await act(answered);
  screen.getByText(/already earned 400 rewards/);
});
