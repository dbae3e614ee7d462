import { render, screen } from '@testing-library/react-native';
import type { ScheduleGameModel } from './records';
import { ScheduleGame } from './ScheduleGame';

const teams = { home_sports_team: { name: 'Bears' }, away_sports_team: { name: 'Lions' } };

test.each<[ScheduleGameModel, boolean, string]>([
  [{ game_status_internal: 'scheduled' }, true, 'NEXT GAME'],
  [{ game_status_internal: 'scheduled' }, false, 'SCHEDULED'],
  [{ game_status_internal: 'pregame' }, true, 'PREGAME'],
  [{ game_status_internal: 'inprogress', game_period_pretty: '2nd' }, true, '2nd'],
  [{ game_status_internal: 'inprogress' }, true, 'UPCOMING'],
  [{ game_status_internal: 'complete' }, true, 'FINAL'],
  [{}, true, 'SCHEDULED'],
])('the banner for %o (next: %s) is %s', (status, isNext, banner) => {
  render(<ScheduleGame game={{ ...teams, ...status }} isNext={isNext} />);
  screen.getByText(banner);
  // Every game that has begun shows a score.
  const isScheduled = status.game_status_internal === 'scheduled';
  expect(screen.queryByText('home') === null).toBe(isScheduled);
});
