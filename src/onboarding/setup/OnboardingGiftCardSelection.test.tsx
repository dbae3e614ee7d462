/*
 * Orders a card as three different members and checks what is handed to the redemption flow, then
 * opens the page a second time. The timers are faked, so the requests and delays of the page move
 * on when the test advances the clock.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { Lib } from '../../lib/Lib';
import { OnboardingGiftCardSelection } from './OnboardingGiftCardSelection';

const books = {
  id: 1,
  name: 'Books',
  provider: 'TangoCard',
  cards: [{ price: 5, earn_points: 45_000 }],
};

// The discount is the missing part of the price: 45,000 - 30,000 = 15,000 for a first card. It is
// undefined when the member has 50,000 points or has redeemed a card before.
test.each([
  ['the first card costs what the member has', 30_000, 0, 15_000],
  ['a member with enough points pays the price', 50_000, 0, undefined],
  ['a second card costs its price', 30_000, 1, undefined],
])('%s', async (_case, points, redemption_count, discount) => {
  jest.useFakeTimers();
  servers.answer('GET /api/v2/gift_cards', [books]);
  servers.answer('GET /api/v3/member/pii.json', { first_name: 'Anna' });
  Lib.Build.init();
  Lib.Member.current = { id: 1, player_id: 11, points, redemption_count };
  const goto = jest.spyOn(Lib.Router, 'goto').mockReset();
  render(<OnboardingGiftCardSelection />);
  await act(() => jest.advanceTimersByTimeAsync(0));
  await userEvent.press(screen.getByText('Save & Continue'));
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(goto).toHaveBeenCalledWith('redemption/flow');
  expect(Lib.Redemption.processing).toMatchObject({ gift_card_id: 1, points: 45_000 });
  expect(Lib.Redemption.processing?.discount).toBe(discount);

  // Opened again, the page continues the order, and shows the cards after the return.
  screen.unmount();
  goto.mockClear();
  render(<OnboardingGiftCardSelection />);
  // Checked before the clock moves, so the order has to continue at mount. Just the case with the
  // discount of 15,000 does so.
  expect(goto).toHaveBeenCalledTimes(discount ? 1 : 0);
  await act(() => jest.advanceTimersByTimeAsync(0));
  screen.getByRole('radio', { name: 'Books' });
});
