/*
 * Runs Recruit against simulated servers to check what is kept and sent again when an answer fails
 * to come. Starting the services a second time stands for a restart of the app, after which only
 * stored values remain.
 */
import { servers } from '../../../test/servers';
import { answered, startServices } from '../../../test/services';

const route = 'POST /api/v3/players/set_referrer.json';
const member = { id: 1, player_id: 11, features: [] };

test('the referrer is reported once, as soon as the server responds', async () => {
  jest.useFakeTimers();
  const { Lib, handles } = startServices();
  const sentReferrers = () => servers.received(route).map(({ params }) => params.referrer_id);

  // Without a member the referrer is stored but not sent.
  Lib.Recruit.setReferrer(7);
  await answered();
  expect(sentReferrers()).toEqual([]);

  Lib.Member.set({ ...member });
  await answered();
  expect(Lib.Recruit.shouldDisplayRecruitScreen()).toBe(false);

  servers.answer(route, { meta: { success: true } });
  // The first change repeats the unanswered request and succeeds, which removes the stored
  // referrer; the second finds nothing to send. Hence two requests in all.
  for (const gender of ['female', 'male']) {
    Lib.Member.set({ ...member, gender });
    await answered();
  }
  expect(sentReferrers()).toEqual([7, 7]);
  expect(Lib.Recruit.shouldDisplayRecruitScreen()).toBe(true);

  // The invitation and the sample data belonged to the former account.
  handles.fakeRecruitmentData = true;
  Lib.Member.set({ ...member, id: 2 });
  expect(Lib.Recruit.shouldDisplayRecruitScreen()).toBe(false);
  expect(handles.fakeRecruitmentData).toBeUndefined();
});

test('the choice of what a friend may see survives lost responses', async () => {
  jest.useFakeTimers();
  let { Lib } = startServices();
  Lib.Recruit.setReferrer(7);
  // The server has already accepted the referrer, and the response was lost.
  servers.answer(route, { meta: { success: false } });
  // After the refusal Recruit loads the member, and the matching referrer_id counts as acceptance.
  servers.answer('GET /api/v2/member/attributes.json', { ...member, referrer_id: 7 });
  Lib.Member.set({ ...member });
  await answered();
  jest.clearAllTimers();
  ({ Lib } = startServices());
  expect(Lib.Recruit.shouldDisplayRecruitScreen()).toBe(true);

  const permissionRequest = 'PUT /api/v3/players/share_permission';
  servers.answer(permissionRequest, 'Bad Gateway', 502);
  await Lib.Recruit.sharePermission(true, 'Anna');
  // The question is settled before the request is answered, so a 502 doesn't bring it back.
  expect(Lib.Recruit.shouldDisplayRecruitScreen()).toBe(false);
  servers.answer(permissionRequest, { success: true });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(servers.received(permissionRequest).map(({ params }) => params.first_name)).toEqual([
    'Anna',
    'Anna',
  ]);
});

// 0 means that the server reported no friends, undefined that there was no usable answer. The null
// among the recruits must not spoil the list.
test.each([
  ['friends', { success: true, installs: 2, recruits: [{ id: 3 }, null] }, 200, 2],
  ['success: false', { success: false }, 200, 0],
  ['an error in its place', { error: 'Later' }, 200, undefined],
  ['an error status', { success: false }, 500, undefined],
  ['nothing', null, 200, undefined],
])('the list of friends after a response with %s', async (_what, body, status, installs) => {
  const { Lib } = startServices();
  servers.answer('GET /api/v3/players/recruits.json', body, status);
  expect((await Lib.Recruit.load())?.installs).toBe(installs);
});
