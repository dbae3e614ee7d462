import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { Lib } from '../../lib/Lib';
import type { MemberRecord, ProgramRecord } from '../../lib/records/memberRecords';
import { MoreNavigation } from './MoreNavigation';

const anna: MemberRecord = { id: 1, gender: 'female', birth_year: 1990, redemption_count: 1 };
const always =
  'Home, My Device, My Points, My Messages, My Redemptions, Support, Rewards, Contest Winners, Hourly Prize';
const footer = 'Rules, Terms, Privacy';

function openMenu(program: ProgramRecord, member: MemberRecord = anna) {
  Lib.Program.current = program;
  Lib.Member.current = member;
  render(<MoreNavigation />);
  return screen
    .getAllByRole('link')
    .map(({ props }) => props.testID)
    .join(', ');
}

beforeEach(() => Lib.Build.init({ store_review_email: 'review@example.com' }));

test.each<[string, ProgramRecord, MemberRecord, string]>([
  ['a themed edition', { slug: 'gleam-play' }, anna, `${always}, ${footer}`],
  [
    'a developer of a league',
    { slug: 'gridiron-universal' },
    { ...anna, sports_team: 'nfl-a', developer: true },
    'Home, My Device, My Points, My Messages, My Redemptions, My Gift Cards, Support, Rewards, Trivia, ' +
      `Contest Winners, Hourly Prize, Choose Team, Roster / Schedule, My Favorites, ${footer}`,
  ],
  [
    'a college team',
    { slug: 'state-college', sports_team_id: 1 },
    anna,
    `${always.replace('Rewards,', 'Rewards, Trivia,')}, ${footer}`,
  ],
  ['a member who sets up', { slug: 'state-college' }, { id: 1 }, `${always}, ${footer}`],
])('the menu of %s', (_case, program, member, titles) => {
  expect(openMenu(program, member)).toBe(titles);
});

test("only the account for the store's reviewers can log out", async () => {
  servers.answer('GET /api/v3/member/pii.json', { email: 'review@example.com' });
  openMenu({ slug: 'gleam-play' });
  fireEvent.press(await screen.findByText('Logout'));
  await waitFor(() => expect(servers.received('POST /login/signout.json')).toHaveLength(1));
});
