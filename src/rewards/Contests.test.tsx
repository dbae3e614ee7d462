import { servers } from '../../test/servers';
import { type Services, startServices } from '../../test/services';

const entry = 'GET /contests/create_entry';
const jersey = { id: 7, name: 'Signed Jersey', entry_points: 500, assets_folder: 'https://a/7/' };
const anna = { id: 1, player_id: 11, points: 500, features: [] };

let Lib: Services['Lib'];

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib } = startServices({ PROGRAM_ID: 19 }));
  Lib.Member.set({ ...anna });
});

const cards = () =>
  jest.mocked(Lib.Modals.component).mock.calls.map(([{ props }]) => props as Card);
interface Card {
  title: string;
  image: string;
  options?: { title: string; callback?: () => void }[];
}

test.each<[string, unknown, number, boolean, string | undefined]>([
  ['accepted', { message: 'You have been entered to win!' }, 200, true, undefined],
  ['refused', { message: 'Too late.' }, 200, false, 'Too late.'],
  ['an error page', '<html>', 500, false, 'We could not find out whether you are in.'],
  ['null', null, 200, false, 'We could not find out whether you are in.'],
])('the response to an entry is %s', async (_case, body, status, isIn, told) => {
  servers.answer(entry, body, status);
  const presses = Promise.all([
    Lib.Contests.create_entry(jersey),
    Lib.Contests.create_entry(jersey),
  ]);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await presses).toEqual([isIn, false]);
  expect(servers.received(entry)).toHaveLength(1);
  expect(Lib.Member.current.points).toBe(isIn ? 0 : 500);
  expect(cards().map(({ image }) => image)).toEqual(isIn ? ['https://a/7/19.jpg'] : []);
  expect(jest.mocked(Lib.Modals.alert).mock.calls[0]?.[0]).toBe(told);
});

test.each([
  ['it counted', 0, 1, true],
  ['it did not count', 0, 0, false],
  ['only the entry before it counted', 1, 1, false],
])('an entry whose response was lost: %s', async (_case, earlier, entry_count, isIn) => {
  servers.answer(entry, { message: 'You have been entered to win!' });
  // The record on screen doesn't include these entries yet.
  for (let count = 0; count < earlier; count++) await Lib.Contests.create_entry(jersey);
  servers.answer(entry, '<html>', 502);
  servers.answer('GET /contests/get_specials', [{ ...jersey, entry_count }]);
  const entering = Lib.Contests.create_entry(jersey);
  // The balance may change for other reasons, so it proves nothing.
  Lib.Reward.onServerCreated({ balance: 300 });
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await entering).toBe(isIn);
});

test('two entries with lost responses are paid once each, even if the first one arrives late', async () => {
  const enter = async (contest: object) => {
    const entering = Lib.Contests.create_entry(contest);
    await jest.advanceTimersByTimeAsync(10_000);
    return entering;
  };
  const specials = (entry_count: number) =>
    servers.answer('GET /contests/get_specials', [{ ...jersey, entry_count }]);
  specials(0);
  expect(await enter(jersey)).toBe(false);
  specials(1);
  expect(await enter({ ...jersey, entry_count: 1 })).toBe(true);
  specials(2);
  expect(await enter({ ...jersey, entry_count: 1 })).toBe(true);
  expect(servers.received(entry)).toHaveLength(2);
});

test('an entry does not lower a balance that the server has already updated', async () => {
  Lib.Member.set({ ...anna, points: 1200 });
  servers.answer(entry, { message: 'You have been entered to win!' });
  const entering = Lib.Contests.create_entry(jersey);
  Lib.Reward.onServerCreated({ balance: 700, daily_points: 100 });
  await entering;
  expect(Lib.Member.current.points).toBe(700);
});

const points = { prize_type: 'points_awarded', points: 45_000 };
test.each([
  ['points', points, { message: 'success' }, 'fork', 'You just got 45,000 points'],
  [
    'a parcel',
    {},
    { message: 'success' },
    'alert',
    'We will be shipping Signed Jersey to 1 Main St',
  ],
  ['a refusal', {}, { error: 'Too late' }, 'alert', "An error occurred: 'Too late'"],
  ['null', {}, null, 'alert', 'Please check your connection and try again.'],
  ['points, but the response was lost', points, undefined, 'fork', 'You just got 45,000 points'],
] as const)('the member confirms a win: %s', async (_case, prize, body, kind, text) => {
  Lib.Modals.fork = jest.fn();
  servers.answer('GET /contests/is_winner', {
    status: 'yes',
    occurrences: [{ ...jersey, ...prize }],
  });
  if (body !== undefined) servers.answer('GET /contests/confirm_winner', body);
  servers.answer('GET /api/v3/member/pii.json', { address: '1 Main St' });

  await Lib.Contests.isWinner();
  expect(cards()[0]?.title).toBe('You won Signed Jersey!');
  cards()[0]?.options?.[0]?.callback?.();
  const hasArrived = body === undefined;
  if (hasArrived) servers.answer('GET /contests/is_winner', { status: 'no' });
  await jest.advanceTimersByTimeAsync(10_000);
  const shown =
    kind === 'fork'
      ? jest.mocked(Lib.Modals.fork).mock.calls
      : jest.mocked(Lib.Modals.alert).mock.calls;
  expect(shown.flat().find((part) => String(part).startsWith(text))).toBeDefined();
});
