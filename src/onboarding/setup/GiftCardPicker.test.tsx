import { act, render, screen, userEvent } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { Lib } from '../../lib/Lib';
import { GiftCardPicker } from './GiftCardPicker';

const list = 'GET /api/v2/gift_cards';
const bonus = 'PUT /api/v1/players/11/onboarding/onboarding_prize_selected';
const books = {
  id: 1,
  name: 'Books',
  provider: 'TangoCard',
  cards: [{ price: 5, earn_points: 45_000 }],
};
const pizza = {
  id: 2,
  name: 'Pizza',
  provider: 'TangoCard',
  cards: [{ price: 10 }, { price: 25 }],
};
const toys = { id: 3, name: 'Toys', provider: 'TangoCard' };

const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const select = (name: string) => userEvent.press(screen.getByRole('radio', { name }));
const nextButton = () => screen.getByRole('button', { name: 'Next' });
const next = () => userEvent.press(nextButton());

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Member.current = { id: 1, player_id: 11 };
  Lib.Prize.reset();
  Lib.Event.tracked = {};
  jest.spyOn(Lib.Router, 'back').mockReset();
  jest.spyOn(Lib.Modals, 'component').mockReset();
});

test('a $5 card becomes the chosen reward, and only the first choice earns the bonus', async () => {
  servers.answer(list, [books, pizza, toys, { ...books, id: 4, name: 'Music' }]);
  render(<GiftCardPicker fromMenu />);
  await wait(0);
  expect(screen.queryByRole('radio', { name: 'Pizza' })).toBeNull();
  await select('Toys');
  expect(Lib.Modals.component).toHaveBeenCalledTimes(1);
  expect(nextButton()).toBeDisabled();

  await select('Music');
  await select('Books');
  await next();
  await wait(0);
  expect(servers.received(bonus)).toHaveLength(1);
  expect(Lib.Prize.current).toMatchObject({ id: 1, name: 'Books - $5', points: 45_000 });
  expect(Lib.Router.back).toHaveBeenCalledTimes(1);
});

test('the member can go on without any cards, and a late list is shown', async () => {
  let deliver: (cards: unknown) => void = () => {};
  const giftcards = jest.spyOn(Lib.Prize, 'giftcards');
  giftcards.mockReturnValue(
    new Promise((resolve) => {
      deliver = resolve as typeof deliver;
    }),
  );
  render(<GiftCardPicker fromMenu />);
  await wait(10);
  screen.getByText(/Let's keep moving/);
  expect(nextButton()).toBeEnabled();
  deliver([books]);
  await wait(1);
  screen.getByRole('radio', { name: 'Books' });
  expect(nextButton()).toBeDisabled();
  giftcards.mockRestore();
});
