import { act, screen } from '@testing-library/react-native';
import { answered, replaceServices } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import { MyTeam } from './MyTeam';

const track = jest.fn();
const getTeamRoster = async ({ team_slug }: { team_slug: string }) => [
  { full_name: `Ann of ${team_slug}` },
];

beforeEach(() => {
  jest.useFakeTimers();
  replaceServices({
    SportsData: { getTeamRoster, getTeamSchedule: async () => [] },
    Event: { track },
  });
  Lib.Program.current = { slug: 'gridiron-universal' };
  Lib.Member.set({ id: 1, player_id: 11, sports_team: 'bears', features: [] });
});

test('an open screen changes to the team that the member picks', async () => {
  await showScreen(<MyTeam />);
  await act(answered);
  screen.getByText('Ann of bears');
  await act(async () => Lib.Member.set({ ...Lib.Member.current, sports_team: 'lions' }));
  await act(answered);
  screen.getByText('Ann of lions');
  expect(track.mock.calls.filter(([name]) => name === 'my_team_viewed')).toHaveLength(1);
});

test('the name of a tab may be in upper or lower case', async () => {
  await showScreen(<MyTeam page="schedule" source="card" />);
  await act(answered);
  expect(screen.getByRole('tab', { name: 'Schedule' })).toBeSelected();
  expect(track).toHaveBeenCalledWith('my_team_viewed', { source: 'card', k1: 0 });
});
