import { act, fireEvent, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { answered, replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { TriviaGame } from './TriviaGame';

const game = {
  id: 5,
  time_limit: 60,
  questions: Array.from({ length: 10 }, (_, index) => ({
    trivia_question_id: index + 1,
    body: `Question ${index + 1}?`,
    choices: [
      { id: 10 * index, body: 'Yes', correct: true },
      { id: 10 * index + 1, body: 'No', correct: false },
    ],
    total_ratings: index ? 1000 : 999,
  })),
};

const goto = jest.fn();
const modals = { alert: jest.fn(), visible: () => false };

beforeEach(async () => {
  jest.useFakeTimers();
  goto.mockClear();
  modals.alert.mockClear();
  handles.app_state = 'resumed';
  Lib.Member.set({ id: 1, player_id: 11, points: 0, features: [] });
  replaceServices({ Event: { track: jest.fn() }, Modals: modals });
  jest.spyOn(Lib.Router, 'goto').mockImplementation(goto);
  servers.answer('POST /trivia/games', game);
});

async function play() {
  await showScreen(<TriviaGame level="Veteran" />);
  await act(answered);
}
const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const endedWith = (progress: boolean[]) => [
  'trivia/results',
  { round: { game: expect.objectContaining({ id: 5 }), level: 'Veteran', progress } },
];

test('each press counts once, and the tenth question ends the game at its own level', async () => {
  await play();
  const no = screen.getByText('No');
  act(() => {
    fireEvent.press(no);
    fireEvent.press(no);
  });
  expect(screen.getByLabelText('Wrong')).toBeVisible();
  expect(screen.getByText('Yes')).toBeVisible();
  const like = screen.getByText('Like');
  act(() => {
    fireEvent.press(like);
    fireEvent.press(like);
  });
  expect(screen.getByText('Question 2?')).toBeVisible();

  for (let number = 2; number <= 10; number++) {
    await press('Yes');
    expect(screen.queryByText('No')).toBeNull();
    expect(screen.queryByText('Like')).toBeNull();
    await press('Continue');
  }
  expect(goto.mock.calls).toEqual([endedWith([false, ...Array(9).fill(true)])]);
  expect(servers.received('POST /trivia/answers')).toHaveLength(10);
  expect(servers.received('POST /trivia/ratings')).toHaveLength(1);
});

test('the clock pauses during a review, under a modal and while the app is in the background', async () => {
  await play();
  await wait(20);
  await press('Yes');
  await wait(100);
  await press('Continue');
  modals.visible = () => true;
  await wait(100);
  modals.visible = () => false;
  await wait(39);
  expect(screen.getByText('1')).toBeVisible();

  await wait(1.2);
  expect(screen.getByText('0')).toBeVisible();
  handles.app_state = 'paused';
  await wait(100);
  expect(goto).not.toHaveBeenCalled();
  handles.app_state = 'resumed';
  await wait(10);
  expect(goto.mock.calls).toEqual([endedWith([true])]);
});

test('leaving the app ends the game, and shows no alert once the game is closed', async () => {
  await play();
  await act(async () => Trigger.fire('App.resume'));
  expect(modals.alert).toHaveBeenCalledTimes(1);
  expect(goto.mock.calls).toEqual([['trivia/home', { source: 'trivia_game' }]]);

  await wait(60.2);
  expect(screen.getByText('0')).toBeVisible();
  screen.unmount();
  Trigger.fire('App.resume');
  await wait(100);
  expect(modals.alert).toHaveBeenCalledTimes(1);
  expect(goto).toHaveBeenCalledTimes(1);
});

test('questions that cannot be answered are left out, and the others are played', async () => {
  const [first, second, ...others] = game.questions;
  const broken = [
    { ...first, choices: [{ id: 1, body: '' }] },
    { ...second, choices: [] },
  ];
  servers.answer('POST /trivia/games', { ...game, questions: [...broken, ...others] });
  await play();
  expect(screen.getByText('Question 3?')).toBeVisible();
});

test.each([
  ['an error', { error: 'Down' }, 500, 'The game did not load.'],
  ['nine questions', { ...game, questions: game.questions.slice(1) }, 200, 'Oh Snap!'],
  [
    'questions without choices',
    { ...game, questions: game.questions.map(() => ({})) },
    200,
    'Oh Snap!',
  ],
])('the screen after a response with %s', async (_case, body, status, text) => {
  servers.answer('POST /trivia/games', body, status);
  await play();
  expect(screen.getByText(text)).toBeVisible();
});
