import { act, fireEvent, screen } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { answered, replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import type { Round } from './records';
import { TriviaResults } from './TriviaResults';

test('two quick presses collect the points of a game once', async () => {
  jest.useFakeTimers();
  replaceServices({ Event: { track: jest.fn() } });
  const goto = jest.spyOn(Lib.Router, 'goto').mockImplementation(() => {});
  Lib.Member.set({ id: 1, player_id: 11, points: 0, features: [] });
  servers.answer('POST /rewards', { status: 'success' });
  const round: Round = {
    game: { questions: [], question_count: 10 },
    level: 'Rookie',
    progress: Array(10).fill(true),
  };
  await showScreen(<TriviaResults round={round} />);
  const collect = screen.getByText('Collect Your Points');
  await act(async () => {
    fireEvent.press(collect);
    fireEvent.press(collect);
    await answered();
  });
  expect(servers.received('POST /rewards')).toHaveLength(1);
  expect(goto.mock.calls).toEqual([['trivia/postgame', { round, points: 30 }]]);
});
