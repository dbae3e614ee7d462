import { act, render, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { replaceServices } from '../../../test/services';
import { Lib } from '../../lib/Lib';
import { GiftCardSelection } from './GiftCardSelection';

const card = {
  id: 7,
  name: 'Ben &amp; Co',
  prize_type: 'Giftcard' as const,
  provider: 'TangoCard',
  disclaimer: 'See <a href="ben.example/terms">our terms</a>.',
  cards: [5, 25].map((price) => ({ price, points: 100 * price, earn_points: 9000 * price })),
};

const goto = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  Lib.Config.cache({ point_values: { daily_goal: 5000, daily_goal_bonus: 500 } });
  Lib.Member.set({ id: 1, player_id: 11, points: 0, features: [] });
  replaceServices({ Router: { goto }, Event: { track: jest.fn(), onboarding_track: jest.fn() } });
  goto.mockReset();
});

test('the value that was pressed last is chosen', async () => {
  render(<GiftCardSelection card={card} />);
  expect(screen.queryByText('Choose Reward')).toBeNull();
  await press('$5');
  expect(screen.getByText('45,000 points')).toBeVisible();
  await press('$25');
  expect(screen.getByText('225,000 points')).toBeVisible();
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('$25');

  await press('Choose Reward');
  await press('Choose Reward');
  const prize = expect.objectContaining({ name: 'Ben &amp; Co - $25', points: 225_000, price: 25 });
  expect(goto.mock.calls).toEqual([['prize', { prize }]]);
  expect(Lib.Prize.chosen()).toMatchObject({ id: 7, points: 225_000, variant: { price: 25 } });
  await act(() => jest.advanceTimersByTimeAsync(2000));
});

test('a link in the terms opens in the app', async () => {
  render(<GiftCardSelection card={card} />);
  await press('our terms');
  expect(goto).toHaveBeenCalledWith('webview', {
    url: 'http://ben.example/terms',
    title: 'Ben & Co',
  });
});

test('a card without values can not be chosen', () => {
  render(<GiftCardSelection card={{ ...card, cards: undefined }} />);
  expect(screen.getByText('Choose your card value')).toBeVisible();
});
