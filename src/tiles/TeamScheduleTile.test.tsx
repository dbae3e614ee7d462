/*
 * Checks when the schedule tile requests its game again, on fake time and with a stubbed
 * `currentGame`. A scheduled game is requested once, one in progress every five minutes until the
 * tile unmounts, and a change of team brings a request for the new slug.
 */
import { act, screen } from '@testing-library/react-native';
import { answered, replaceServices } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import { Trigger } from '../lib/Trigger';
import type { ScheduleGameModel } from '../sports/records';
import { TeamScheduleTile } from './TeamScheduleTile';

const gameOf = (name: string, game_status_internal: string): ScheduleGameModel => ({
  home_sports_team: { name },
  away_sports_team: {},
  game_status_internal,
});

test('a live game is requested again every five minutes, and gives way when the member chooses another team', async () => {
  jest.useFakeTimers();
  const currentGame = jest.fn().mockResolvedValue(gameOf('Bears', 'scheduled'));
  replaceServices({ SportsData: { currentGame } });
  Lib.Member.current = { sports_team: 'bears' };
  await showScreen(<TeamScheduleTile />);
  await act(() => jest.advanceTimersByTimeAsync(600_000));
  expect(currentGame).toHaveBeenCalledTimes(1);
  screen.getByText('Bears');

  // The new answer and member are set before the trigger fires, as the request that follows takes
  // both.
  currentGame.mockResolvedValue(gameOf('Lions', 'inprogress'));
  Lib.Member.current = { sports_team: 'lions' };
  await act(async () => Trigger.fire('Program.set'));
  await act(answered);
  screen.getByText('Lions');
  expect(currentGame).toHaveBeenLastCalledWith({ team_slug: 'lions' });

  // Four calls: one for the Bears, one for the Lions, and two more because 600,000 ms hold two
  // periods of 300,000.
  await act(() => jest.advanceTimersByTimeAsync(600_000));
  expect(currentGame).toHaveBeenCalledTimes(4);
  screen.unmount();
  await act(() => jest.advanceTimersByTimeAsync(600_000));
  expect(currentGame).toHaveBeenCalledTimes(4);
});
