/*
 * Presses a button of the modal card on either side of the goal: one point short there is no
 * "Redeem", with exactly 45,000 there is. Both replaced services write to the same list, so the
 * expected order also proves that the card closes before the next screen opens.
 */
import { render, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { replaceServices } from '../../../test/services';
import { Lib } from '../../lib/Lib';
import { GoalProgress } from './GoalProgress';

test.each([
  [44_999, 'More', 'prizes'],
  [45_000, 'Redeem', 'redemption/flow'],
])('with %s of 45,000 points "%s" closes the card and opens "%s"', async (points, label, route) => {
  jest.useFakeTimers();
  Lib.Build.init();
  const calls: string[] = [];
  replaceServices({
    Modals: { close: () => calls.push('close') },
    Router: { ready: () => false, goto: (name: string) => calls.push(name) },
  });
  Lib.Member.set({ id: 1, player_id: 11, points, features: [] });
  Lib.Prize.current = { id: 7, points: 45_000, earn_points: 45_000 };
  render(<GoalProgress modal />);
  expect(screen.queryByText('Redeem') !== null).toBe(points === 45_000);
  await press(label);
  expect(calls).toEqual(['close', route]);
});
