import { act, render, screen, within } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { answered } from '../../../test/services';
import { Lib } from '../../lib/Lib';
import type { PrizeRecord } from '../records';
import { PrizeItem } from './PrizeItem';
import { PrizeRow } from './PrizeRow';

const card: PrizeRecord = {
  id: 7,
  name: 'Ben &amp; Co',
  prize_type: 'Giftcard',
  provider: 'TangoCard',
  earn_points: 45_000,
};
const jersey: PrizeRecord = { ...card, id: 8, prize_type: 'Gear', template: 'gear', price: 50 };
const drawing: PrizeRecord = { id: 9, title: 'Trip', prize_type: 'Sweepstakes', points: 1000 };

beforeEach(async () => {
  jest.useFakeTimers();
  Lib.Build.init();
  Lib.Config.cache({ point_values: { daily_goal: 5000, daily_goal_bonus: 500 } });
  Lib.Member.set({ id: 1, player_id: 11, points: 0, features: [] });
  Lib.Prize.reset();
  await offer([]);
});

async function offer(bonuses: object[]) {
  servers.answer('GET /bonuses/available.json', bonuses);
  await act(() => Lib.Bonus.init());
}

const rebate = { id: 3, bonus_type: 'rebate', vendor: 'tangocard', points: 5000 };
const days = { ...rebate, expires_in: 3, expires_in_units: 'days' };

test.each([
  ['a gift card', card, [], ['Ben & Co', '45,000+', 'Select Reward']],
  ['a gift card with a rebate', card, [rebate], ['Ben & Co', '40,000', 'from 45,000']],
  ['gear with a rebate', jersey, [days], ['40,000', 'from 45,000', '-5,000 Exp: 3 days']],
  ['a drawing', drawing, [], ['1,000', 'Select Reward']],
])('%s shows its price', async (_case, item, bonuses, texts) => {
  await offer(bonuses);
  render(<PrizeItem item={item} />);
  for (const text of texts) expect(screen.getByText(text)).toBeVisible();
  expect(screen.queryByText('Ben & Co') !== null).toBe(item === card);
  expect(screen.queryByTestId('DayBurst') !== null).toBe(item !== drawing);
});

test('gear for sale shows the points that buying it earns', () => {
  render(<PrizeItem item={{ ...jersey, provider: 'Fanatics' }} mode="shopping" />);
  expect(screen.getByText('Buy & earn 1,500 pts')).toBeVisible();
  expect(screen.getByText('Buy $50')).toBeVisible();
  expect(screen.queryByTestId('DayBurst')).toBeNull();
});

test('all prizes on the screen are updated after each choice', async () => {
  const books = { ...card, id: 10, name: 'Books' };
  render(<PrizeRow items={[card, books]} />);
  const labels = () =>
    screen
      .getAllByTestId('PrizeItem')
      .map((item) => Boolean(within(item).queryByText('My Reward')));
  for (const chosen of [card, books, card]) {
    act(() => Lib.Prize.choose(chosen));
    await act(() => jest.advanceTimersByTimeAsync(2000));
    expect(labels()).toEqual([chosen === card, chosen === books]);
  }
  await act(answered);
});
