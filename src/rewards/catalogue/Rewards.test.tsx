import { act, screen } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { answered, replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { Rewards } from './Rewards';

const specials = 'GET /contests/get_specials';

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  replaceServices({ Event: { track: jest.fn() } });
  Trigger.fire('Member.replaced');
  servers.answer('GET /api/v2/gift_cards', []);
});

test.each([
  ['drawings', [{ id: 1, name: 'Jersey' }], true],
  ['no drawings', [], false],
  ['an error', { error: 'Oops' }, false],
])('the tabs after a response with %s', async (_case, body, hasSpecials) => {
  servers.answer(specials, body);
  await showScreen(<Rewards page="gift CARDS" />);
  await act(answered);
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Gift Cards');
  expect(screen.queryByRole('tab', { name: 'Specials' }) !== null).toBe(hasSpecials);
});

test('the gift cards do not wait for specials that never load', async () => {
  globalThis.fetch = () => new Promise(() => {});
  await showScreen(<Rewards />);
  expect(screen.queryByRole('tab')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(screen.getByRole('tab', { name: 'Gift Cards' })).toBeVisible();
});
