import { act, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { answered, replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { FeedTrivia } from './FeedTrivia';

const questions = Array.from({ length: 10 }, (_, index) => ({
  trivia_question_id: index + 1,
  body: `Question ${index + 1}?`,
  choices: [{ id: index, body: 'Yes', correct: true }],
}));

test('the action of the message runs once, and each question counts once', async () => {
  jest.useFakeTimers();
  const fireCTA = jest.fn(() => true);
  replaceServices({ Event: { track: jest.fn() }, Message: { fireCTA } });
  Lib.Member.set({ id: 1, player_id: 11, points: 0, features: [] });
  servers.answer('POST /trivia/games', { id: 5, questions });
  servers.answer('POST /rewards', { status: 'success' });
  const message = { id: 9 };
  await showScreen(<FeedTrivia message={message} />);
  await act(answered);

  for (const leave of ['Boo', 'Continue', 'Like']) {
    await press('Yes');
    await press(leave);
  }
  expect(fireCTA.mock.calls).toEqual([[message]]);
  expect(screen.getByText('Question 3?')).toBeVisible();
  expect(screen.queryByText('Like')).toBeNull();
  await press('Continue');
  for (let number = 4; number <= 10; number++) {
    expect(screen.getByText(`Question ${number}?`)).toBeVisible();
    await press('Yes');
    await press('Continue');
  }
  expect(fireCTA).toHaveBeenCalledTimes(1);
  expect(servers.received('POST /trivia/ratings')).toHaveLength(2);
  const [reward] = servers.received('POST /rewards');
  expect(reward?.params).toMatchObject({ points: 170, notes: 'Feed Trivia - Rookie 10/10' });
});

test('in a message, a game that did not load can be tried again', async () => {
  jest.useFakeTimers();
  Lib.Member.set({ id: 1, player_id: 11, points: 0, features: [] });
  await showScreen(<FeedTrivia message={{ id: 9 }} />);
  await act(answered);
  servers.answer('POST /trivia/games', { id: 5, questions });
  await press('Try Again');
  screen.getByText('Question 1?');
});
