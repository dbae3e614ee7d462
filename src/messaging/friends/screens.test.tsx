import { act, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Share } from 'react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { answered } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { BasePromo } from '../../feeds/content/BasePromo';
import { Lib } from '../../lib/Lib';
import { InviteDetails } from './InviteDetails';
import { RecruitFriendsView } from './RecruitFriendsView';
import { RecruitProgress } from './RecruitProgress';

const list = 'GET /api/v3/players/recruits.json';
const cheers = 'POST /api/v3/players/cheer';
const anna = {
  id: 3,
  first_name: 'Anna',
  recruitment_status: 'in_progress',
  recruitment_progress: 40,
};
const ben = { id: 4, recruitment_status: 'recruited', recruitment_progress: 100 };

async function show(content: ReactElement) {
  await showScreen(content);
  await act(answered);
}

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  Lib.Member.current = { id: 1, player_id: 11, guid: 'ab' };
});

test.each([
  ['nobody', {}, ['INVITES'], 'Keep inviting more of your friends!'],
  ['a friend on the way', { installs: 1, recruits: [anna] }, ['INVITES', 'CHEERS'], 'Send A Cheer'],
  ['a win', { conversions: 1, recruits: [ben] }, ['INVITES', 'WINS'], 'See Wins'],
])('the tabs of a member with %s', async (_who, friends, tabs, text) => {
  servers.answer(list, { success: true, ...friends });
  await show(<RecruitProgress />);
  expect(screen.getAllByRole('tab')).toHaveLength(tabs.length);
  for (const name of tabs) screen.getByRole('tab', { name });
  screen.getByText(new RegExp(text));
});

test('a cheer is locked for a day only after the server accepted it', async () => {
  servers.answer(list, { success: true, installs: 1, recruits: [anna] });
  await show(<RecruitProgress page="cheers" />);
  await press('Cheer');
  servers.answer(cheers, { success: false });
  await press('Cheer');
  expect(screen.queryByText(/Cheer Again/)).toBeNull();
  servers.answer(cheers, { success: true });
  await press('Cheer');
  screen.getByText(/Cheer Again/);
  expect(servers.received(cheers)).toHaveLength(3);
});

test('an invalid entry or date in the list of friends hides nothing else', async () => {
  const players = [{ name: 'Anna', created_at: '2026-03-01T12:00:00Z' }, 'odd', { name: 'Ben' }];
  servers.answer('GET /recruits/player.json', [...players, { name: 'Cleo', created_at: 'soon' }]);
  await show(<RecruitFriendsView />);
  for (const text of ['Anna', 'Mar 1st', 'Ben', 'Cleo']) screen.getByText(text);
  expect(screen.queryByText(/NaN/)).toBeNull();
});

test('an invitation is shared by verified members, and others have to verify their phone number', async () => {
  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' });
  const verify = jest.spyOn(Lib.Modals, 'component').mockImplementation();
  servers.answer('GET /api/v3/member/pii.json', { status: 'unauthorized' });
  await show(<InviteDetails />);
  await press('Verify Account To Invite Friends');
  expect(verify).toHaveBeenCalledTimes(1);
  expect(share).not.toHaveBeenCalled();

  servers.answer('GET /api/v3/member/pii.json', { first_name: 'Tess' });
  await press('Verify Account To Invite Friends');
  const message = expect.stringMatching(/in this cool app\. .*applink\?.*customerID=MTE%253D/);
  expect(share).toHaveBeenCalledWith({ title: 'Recruit Players', message });
  expect(verify).toHaveBeenCalledTimes(1);

  await show(<BasePromo data={{ call_to_action: 'Invite a friend', goto: 'inviteFriends' }} />);
  await press('Invite a friend');
  expect(share).toHaveBeenLastCalledWith({ title: 'Recruit Players', message });
  expect(share).toHaveBeenCalledTimes(2);
});
