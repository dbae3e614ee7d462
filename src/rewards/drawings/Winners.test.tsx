/*
 * Loads the winners' list from a fake server, checks the sentence in the row and presses it to see
 * which page of the catalogue opens. Only a named prize that is no gift card leads to the gear,
 * and only if gear is available; a missing name falls back to gift cards.
 */
import { act, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { answered, replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { Winners } from './Winners';

test.each([
  ['$5 Gift Card', true, 'GIFT CARDS'],
  ['Hoodie', true, 'GEAR'],
  ['Hoodie', false, 'GIFT CARDS'],
  [undefined, true, 'GIFT CARDS'],
])('a winner of "%s" leads to similar prizes (with gear: %s)', async (name, hasGear, page) => {
  jest.useFakeTimers();
  Lib.Build.init({ PROGRAM_ID: 'gleam-play' });
  replaceServices({
    Event: { track: jest.fn() },
    Feature: { isAvailable: () => hasGear },
    Router: { goto: jest.fn() },
  });
  // Half past midnight on March 1 in local time. One day back crosses the month, hence 02/28
  // below.
  const created_at = new Date(2026, 2, 1, 0, 30).toISOString();
  const win = { name: 'Robin', created_at, prize: { name, short_name: 'prize' } };
  // The null has to be dropped on the way, since a row reads `winner.name` without a check.
  servers.answer('GET /programs/gleam-play/tiles/winners', [null, win]);
  await showScreen(<Winners />);
  await act(answered);
  expect(screen.getByText('won a prize on 02/28/2026')).toBeVisible();
  await press('Robin');
  expect(Lib.Router.goto).toHaveBeenCalledWith('prizes', { source: 'winners', page });
});
