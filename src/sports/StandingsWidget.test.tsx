import { act, screen } from '@testing-library/react-native';
import { answered, replaceServices } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { crashReports } from '../platform/crashReports';
import { StandingsWidget } from './StandingsWidget';

test.each([
  ['one odd team', [{ sports_team: { name: {} } }, { sports_team: { name: 'Yetis' } }], 'Yetis'],
  ['no list of teams', 'none', 'Western Range Standings'],
])('the standings of a division with %s', async (_case, teams, text) => {
  jest.useFakeTimers({ now: new Date('2026-07-25') });
  jest.spyOn(console, 'error').mockReturnValue();
  jest.spyOn(crashReports, 'report').mockReturnValue();
  const standings = {
    season_start: '2026-07-01',
    season_end: '2026-08-01',
    conferences: [{ divisions: [{ name: 'Western Range', teams }] }],
  };
  replaceServices({ SportsData: { getStandings: async () => standings } });
  await showScreen(<StandingsWidget slug="nhl-snow-valley-yetis" />);
  await act(answered);
  screen.getByText(text);
});
