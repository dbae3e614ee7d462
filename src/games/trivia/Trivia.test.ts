import { servers } from '../../../test/servers';
import { replaceServices } from '../../../test/services';
import { Lib } from '../../lib/Lib';
import type { Level } from './levels';
import type { QuestionDraft } from './records';

const answers = (right: number) => Array.from({ length: 10 }, (_, index) => index < right);

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Member.set({ id: 1, player_id: 11, points: 100, features: [] });
  replaceServices({ Event: { track: jest.fn() }, Modals: { alert: jest.fn() } });
});

test.each<[Level, number, number, string]>([
  ['Rookie', 0, 0, ''],
  ['Rookie', 4, 3, ''],
  ['Veteran', 6, 20, ''],
  ['Rookie', 7, 10, 'You unlocked Veteran!'],
  ['Veteran', 8, 30, 'You unlocked Hall of Fame!'],
  ['Hall of Fame', 10, 100, 'You unlocked Hall of Fame!'],
])('a %s game with %i right answers pays %i points', (level, right, points, unlocked) => {
  const round = { game: { questions: [], question_count: 10 }, level, progress: answers(right) };
  const results = Lib.Trivia.results(round);
  expect(results).toMatchObject({ correct: right, points, isPassed: unlocked !== '' });
  expect(results.comment).toMatch(unlocked || /^(?!You unlocked)./);
});

test.each([
  ['none right', answers(0), 30],
  ['only the last one right', [...answers(0).slice(1), true], 80],
  ['all right', answers(10), 170],
])(
  'the points for the first game of the day on the trivia card, with %s',
  (_case, progress, points) => {
    expect(Lib.Trivia.feed_points(progress)).toBe(points);
  },
);

test('the trivia card pays once a day, even if the app stays open, and again after a failure', async () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 22, 23, 50) });
  servers.answer('POST /rewards', { status: 'Not now' });
  expect(await Lib.Trivia.collectFeed(answers(0))).toBe(0);
  servers.answer('POST /rewards', { status: 'success' });
  expect(await Lib.Trivia.collectFeed(answers(0))).toBe(30);
  expect(await Lib.Trivia.collectFeed(answers(10))).toBe(0);
  jest.setSystemTime(new Date(2026, 2, 23, 0, 10));
  expect(await Lib.Trivia.collectFeed(answers(10))).toBe(170);
});

test.each<[string, [object, number?] | undefined, boolean]>([
  ['paid', [{ status: 'success', balance: 130 }], true],
  ['refused', [{ status: 'Too many points today' }], false],
  ['retried after an error', [{ error: 'Down' }, 500], true],
  ['retried without a response', undefined, true],
])('the payment for a game is %s', async (_case, answer, isSettled) => {
  if (answer) servers.answer('POST /rewards', ...answer);
  expect(await Lib.Trivia.collect(30, 'Trivia')).toBe(isSettled);
});

test.each<[string, unknown, number, boolean, string[]]>([
  ['a question', { id: 7, errors: {} }, 200, true, []],
  [
    'two errors',
    { errors: { body: 'Too short', choices: ['Too few'] } },
    200,
    false,
    ['Too short', 'Too few'],
  ],
  ['an error', { error: 'No' }, 200, false, []],
  ['a question with a failure', { id: 7 }, 500, false, []],
  ['empty', '', 200, true, []],
  ['an empty record', {}, 200, true, []],
])('the response to a written question is %s', async (_case, body, status, isSent, errors) => {
  servers.answer('POST /trivia/questions', body, status);
  const draft = { body: 'Who?', correct_answer: 'A', option_1: 'B', option_2: 'C', option_3: 'D' };
  expect(await Lib.Trivia.createQuestion(draft as QuestionDraft)).toEqual({ isSent, errors });
});

test('the games of one account do not open reviewing for the next one', async () => {
  servers.answer('GET /trivia/games/get_veteran_game_count', { count: 10 });
  const request = Lib.Trivia.has_unlocked_trivia_tryouts();
  Lib.Member.set({ id: 2, player_id: 12, points: 0, features: [] });
  await request;
  expect(Lib.Trivia.tryoutsUnlocked()).toBe(false);
});

test.each([
  [null, undefined],
  [{ count: 9 }, false],
  [{ count: 10 }, true],
])('after %j Veteran games, reviewing is open: %s', async (body, isOpen) => {
  servers.answer('GET /trivia/games/get_veteran_game_count', body);
  expect(await Lib.Trivia.has_unlocked_trivia_tryouts()).toBe(isOpen);
  expect(Lib.Trivia.tryoutsUnlocked()).toBe(isOpen === true);
});
