import { act, render, screen, userEvent } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { answered, replaceServices } from '../../../test/services';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { GearDetail } from './GearDetail';

const mockCanDeliverGear = jest.fn();
jest.mock('../canDeliverGear', () => ({ canDeliverGear: () => mockCanDeliverGear() }));

const tee = (id: number, option1: string, option3: string) => ({
  id,
  option1,
  option2: 'Black',
  option3,
  title: `${option1} / Black / ${option3}`,
  price: 25,
  sku: `P${id}`,
});
const variants = [tee(1, 'Premium Tee', 'S'), tee(2, 'Hoodie', 'S'), tee(3, 'Hoodie', 'M')];
const shirt = {
  id: 7,
  name: 'Game Day - Shirt',
  prize_type: 'Gear' as const,
  template: 'gear' as const,
  provider: 'FanPrint',
  variants,
  provider_data: { variants },
};
const cap = {
  ...shirt,
  id: 8,
  name: 'Cap',
  provider: 'Fanatics',
  earn_points: 90_000,
  provider_data: { sizes: [{ size: 'M' }, { size: 'L' }] },
};
const whole = 'GET /api/v2/gift_cards/8.json';

const goto = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  mockCanDeliverGear.mockReturnValue(true);
  Lib.Build.init();
  Lib.Config.cache({
    point_values: { redeem_points_per_dollar: 9000, daily_goal: 5000, daily_goal_bonus: 500 },
  });
  Lib.Member.set({ id: 1, player_id: 11, points: 0, features: [] });
  Trigger.fire('Member.replaced');
  const track = jest.fn();
  replaceServices({
    Router: { goto, back: jest.fn() },
    Event: { track, onboarding_track: track },
  });
  goto.mockReset();
});

async function chooseSecond() {
  const [, second] = screen.getAllByText('Choose');
  if (second) await userEvent.press(second);
  await act(answered);
}

test('a printed shirt is chosen by its style, then by its colour and size', async () => {
  render(<GearDetail gear={shirt} />);
  expect(screen.getByText('Game Day')).toBeVisible();
  expect(screen.getByText('Fitted Tee')).toBeVisible();
  await chooseSecond();
  expect(screen.getAllByText(/Black/).map(({ props }) => props.children)).toEqual([
    'Black / S',
    'Black / M',
  ]);
  await chooseSecond();
  expect(Lib.Prize.chosen()).toMatchObject({
    name: 'Game Day - Hoodie / Black / M',
    template: 'gear',
    points: 167_500,
    variant: { sku: 'P3' },
  });
  await act(() => jest.advanceTimersByTimeAsync(2000));
});

test.each([
  ['the whole prize', cap, ['M', 'L', '90,000 pts']],
  ['a prize without sizes', { ...cap, provider_data: null }, [/New Gear Coming/]],
  ['an error', { error: 'Oops' }, [/New Gear Coming/]],
])('gear from a list without sizes, when the server sends %s', async (_case, body, texts) => {
  servers.answer(whole, body);
  servers.answer('GET /api/v2/gift_cards', []);
  render(<GearDetail gear={{ ...cap, provider_data: undefined }} />);
  await act(answered);
  for (const text of texts) expect(screen.getAllByText(text)[0]).toBeVisible();
  if (body === cap) return;
  // Now the gift cards load.
  await act(answered);
  await press('View Gift Cards');
  expect(goto).toHaveBeenCalledWith('prizes', { page: 'GIFT CARDS' });
});

test("gear that can't be delivered can't be chosen", async () => {
  mockCanDeliverGear.mockReturnValue(false);
  render(<GearDetail gear={cap} />);
  expect(screen.getByText(/New Gear Coming/)).toBeVisible();
  expect(screen.queryByText('Choose')).toBeNull();
  await act(answered);
});

test('known sizes stay when a list leaves them out', async () => {
  const listed = { ...cap, provider_data: undefined };
  servers.answer(whole, cap);
  servers.answer('GET /api/v2/gift_cards', [listed]);
  render(<GearDetail gear={listed} />);
  await act(answered);
  await act(async () => {
    await Lib.Prize.gear();
  });
  expect(screen.getByText('M')).toBeVisible();
});
