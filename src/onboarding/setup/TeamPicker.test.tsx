/*
 * Shows the team picker to a member of the Bees and follows it through loading, a refused choice
 * and an accepted one. The tests share the store and Lib, so the setup before each of them
 * restores the teams, the program and the member. The clock is faked and moves through wait.
 */
import { act, screen, userEvent } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { showScreen } from '../../../test/showScreen';
import { dispatch, setTeams } from '../../lib/actions';
import { Lib } from '../../lib/Lib';
import { Store } from '../../lib/Store';
import { TeamPicker } from './TeamPicker';

const teams = [
  { slug: 'nfl-a', team_name: 'Ants', division: 'AFC North', colors: '#111111,#222222' },
  { slug: 'nfl-b', team_name: 'Bees', division: 'NFC West', colors: '#333333,#444444' },
];
const list = 'GET /api/v2/sports_teams';
const save = 'PUT /member/update_member_sports_team';
const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));
const choose = (name: string) => userEvent.press(screen.getByRole('radio', { name }));

beforeEach(() => {
  jest.useFakeTimers();
  // Empties the list that an earlier test may have filled, since the first test depends on the
  // teams being requested.
  dispatch(setTeams([]));
  Lib.Program.current = { slug: 'gridiron-universal', colors: '#000000,#ffffff' };
  Lib.Member.current = { id: 1, sports_team: 'nfl-b', gender: 'male', birth_year: 1990 };
  jest.spyOn(Lib.Modals, 'alert').mockReset();
  jest.spyOn(Lib.Router, 'goto').mockReset();
});

test('the teams are requested until they arrive', async () => {
  await showScreen(<TeamPicker fromMenu />);
  expect(screen.getByLabelText('Loading')).toBeOnTheScreen();
  // Set after the first request has gone out, so the teams can arrive only with a repeated one,
  // which has to come within five seconds.
  servers.answer(list, teams);
  await wait(5);
  expect(screen.getByRole('radio', { name: 'Bees', checked: true })).toBeOnTheScreen();
  // No button is offered while the checked team is the one that the member already has.
  expect(screen.queryByRole('button')).toBeNull();
  await wait(60);
  // One request before the answer and one after it. Another minute must not add a third.
  expect(servers.received(list)).toHaveLength(2);
});

test('a refused team leaves the former one and its colours, an accepted one stays', async () => {
  dispatch(setTeams(teams));
  servers.answer(save, { status: 'error', error: 'Later' });
  await showScreen(<TeamPicker fromMenu />);
  await choose('Ants');
  // The colours change with the choice, before anything is saved. The index starts at one, so
  // colors(1) is the first of '#111111,#222222'.
  expect(Lib.Program.colors(1)).toBe('#111111');
  await press('Save');
  await wait(1);
  expect(Lib.Modals.alert).toHaveBeenCalledWith('Later', 'Try Again?');
  expect(Lib.Member.current.sports_team).toBe('nfl-b');
  // Back to the colours that the program had before the choice, not to '#333333' of the Bees.
  expect(Lib.Program.colors(1)).toBe('#000000');
  expect(Store.get('teamColors', '')).toBe('');

  servers.answer(save, { status: 'success' });
  // Pressed without choosing again, so the choice of the Ants has to outlast the refusal.
  await press('Save');
  await wait(1);
  expect(Lib.Member.current.sports_team).toBe('nfl-a');
  // Stored only now: after the refusal the same key was still empty.
  expect(Store.get('teamColors', '')).toBe('#111111,#222222');
  expect(Lib.Program.colors(1)).toBe('#111111');
  expect(Lib.Router.goto).toHaveBeenCalledWith('team_room');
});
