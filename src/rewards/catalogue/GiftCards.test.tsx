import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { answered } from '../../../test/services';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { GiftCards } from './GiftCards';

const catalogue = 'GET /api/v2/gift_cards';
const card = (id: number, name: string, redemption_count?: number, earn_points = 45_000) => ({
  id,
  name,
  redemption_count,
  earn_points,
  prize_type: 'Giftcard' as const,
});
const cards = [
  card(1, 'Books', 5),
  card(2, 'Coffee', 9),
  card(3, 'Big Books', 9),
  card(4, 'Nothing', 99, 0),
];

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  // Forgets what another test has loaded.
  Trigger.fire('Member.replaced');
});

async function show(body: unknown, status = 200) {
  servers.answer(catalogue, body, status);
  render(<GiftCards />);
  await act(answered);
}

const names = () =>
  screen.queryAllByText(/Books|Coffee|Nothing/).map(({ props }) => props.children);

async function search(text: string) {
  const field = screen.getByPlaceholderText('Search Gift Cards');
  fireEvent.changeText(field, text);
  fireEvent(field, 'submitEditing');
  await act(answered);
}

test('the most popular cards come first, and the search filters them', async () => {
  await show(cards);
  const all = ['Coffee', 'Big Books', 'Books'];
  expect(names()).toEqual(all);
  const searches = { BOOKS: ['Big Books', 'Books'], 'c.f': ['Coffee'], '(': [], '': all };
  for (const [text, found] of Object.entries(searches)) {
    await search(text);
    expect(names()).toEqual(found);
    expect(screen.queryByText('No matches found') !== null).toBe(!found.length);
  }
});

test('the cards of the next page come below those that are already there', async () => {
  jest
    .spyOn(Lib.Prize, 'giftcards')
    .mockResolvedValueOnce([card(1, 'Books', 5), card(2, 'Coffee', 9)])
    .mockResolvedValueOnce([card(3, 'Big Books', 99)]);
  render(<GiftCards />);
  await act(answered);
  await act(answered);
  expect(names()).toEqual(['Coffee', 'Books', 'Big Books']);
});

test('the results of a search stay in place when it loses the focus', async () => {
  await show(cards);
  const field = screen.getByPlaceholderText('Search Gift Cards');
  fireEvent.changeText(field, 'books');
  await act(() => jest.advanceTimersByTimeAsync(500));
  const found = names();
  expect(found).toEqual(['Big Books', 'Books']);
  fireEvent(field, 'blur');
  await act(answered);
  expect(names()).toEqual(found);
});

test.each([
  ['an error', { error: 'Oops' }, 500, /did not load/],
  ['null', null, 200, /did not load/],
  ['no cards', [], 200, /No giftcards available/],
])('a catalogue whose response is %s', async (_case, body, status, text) => {
  await show(body, status);
  expect(screen.getByText(text)).toBeVisible();
});

test('a search retries a failed request, and a later failure keeps the cards', async () => {
  await show(null);
  servers.answer(catalogue, cards);
  await search('coffee');
  expect(names()).toEqual(['Coffee']);
  servers.answer(catalogue, { error: 'Oops' }, 500);
  await act(async () => Trigger.fire('Prize.chosen'));
  await act(answered);
  expect(names()).toEqual(['Coffee']);
});
