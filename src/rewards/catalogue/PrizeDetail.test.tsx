import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { replaceServices } from '../../../test/services';
import { Lib } from '../../lib/Lib';
import type { PrizeRecord } from '../records';
import { PrizeDetail } from './PrizeDetail';

const card: PrizeRecord = { id: 7, name: 'Books', prize_type: 'Giftcard', points: 45_000 };

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  Lib.Config.cache({ point_values: { daily_goal: 5000, daily_goal_bonus: 500 } });
  replaceServices({ Event: { track: jest.fn() } });
  Lib.Prize.reset();
});
// A choice delays the next one by 2 seconds.
afterEach(() => jest.advanceTimersByTime(2000));

const havePoints = (points: number) =>
  Lib.Member.set({ id: 1, player_id: 11, points, features: [] });

test('the reward can be redeemed as soon as the member has the points', async () => {
  havePoints(44_999);
  Lib.Prize.choose(card);
  render(<PrizeDetail />);
  expect(screen.getByText('Start Earning Now')).toBeVisible();
  await act(async () => havePoints(45_000));
  expect(screen.getByText('Redeem Now!')).toBeVisible();
});

test.each([
  ['a gift card', card, 'in a 7 days!', /7-14 business days/],
  ['gear', { ...card, prize_type: 'Gear' as const }, 'in a 7 days!', /30 business days/],
  ['a drawing', { ...card, prize_type: 'Sweepstakes' as const }, 'in a 1 day!', /30 business days/],
])('%s shows the days to earn it and the delivery time', (_case, prize, days, delivery) => {
  havePoints(0);
  render(<PrizeDetail prize={prize} />);
  expect(screen.getByText(days)).toBeVisible();
  expect(screen.getByText(delivery)).toBeVisible();
});

test('without a valid reward, the member can choose one', () => {
  havePoints(0);
  render(<PrizeDetail prize={'nonsense' as never} />);
  expect(screen.getByText('Choose A Reward')).toBeVisible();
});

test('a chosen reward that has not loaded yet is not reported as missing', async () => {
  Lib.Member.set({ id: 2, player_id: 12, prize_id: 7, features: [] });
  render(<PrizeDetail />);
  await act(async () => {});
  expect(screen.queryByText('Choose A Reward')).toBeNull();
});

test('the button orders the reward on the screen, and a later choice replaces it', async () => {
  havePoints(50_000);
  const redeem = jest.spyOn(Lib.Prize, 'redeem').mockReturnValue();
  const [films, games] = [
    { ...card, id: 8, name: 'Films' },
    { ...card, id: 9, name: 'Games' },
  ];
  Lib.Prize.choose(card);
  Lib.Prize.choose(films);
  render(<PrizeDetail prize={films} />);
  fireEvent.press(screen.getByText('Redeem Now!'));
  expect(redeem).toHaveBeenLastCalledWith(films);

  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(screen.getByText('Films')).toBeVisible();
  Lib.Prize.choose(games);
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(screen.getByText('Games')).toBeVisible();
});
