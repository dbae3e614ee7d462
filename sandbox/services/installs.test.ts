/** @jest-environment node */
import { type Sandbox, startSandbox } from '../server';
import { openPhone, type TestPhone } from '../testPhone';
import { DAY } from '../time';

let sandbox: Sandbox;
let phone: TestPhone;

// Each test gets its own server and member, because points, installs and passed time would
// otherwise carry over to the next one.
beforeEach(async () => {
  sandbox = await startSandbox({ port: 0, dist: '' });
  phone = await openPhone(sandbox);
});
afterEach(() => sandbox.close());

const installs = () => phone.get('/gateway/api/v2/installed_apps.json');

async function install(offer_id: number) {
  const { result } = await phone.post('/orbexa/api/v1/installed_apps.json', { offer_id });
  return result;
}

/**
 * Reports a total of use as the app does. The absurd number of points is there to show that the
 * server pays its own daily amount and not what the phone claims.
 */
const use = ({ id, offer_id }: { id: number; offer_id: number }, total_usage: number) =>
  phone.post('/orbexa/api/v2/actions.json', {
    action_params: {
      action_type: 'step',
      installed_app_id: id,
      offer_id,
      total_usage,
      points: 9e9,
    },
  });

test('an app pays once for each day of use, however often the use is reported', async () => {
  // On this phone, visiting the page installs nothing; the app reports the install itself.
  // Reporting it twice gives the same record.
  await phone.get('/orbexa/api/v1/offers/2103/installing');
  expect((await installs()).active).toEqual([]);
  const app = await install(2103);
  expect(await install(2103)).toMatchObject({ id: app.id });

  const before = phone.member.record.points;
  await use(app, 200);
  // A second report on the same day is accepted but pays nothing. The stored total is simply the
  // latest one, so it falls from 200 to 150 while the step count stays 1.
  expect(await use(app, 150)).toEqual({ status: 'ok' });
  expect(phone.member.record.points - before).toBe(app.daily_points);
  expect((await installs()).active).toMatchObject([{ step_count: 1, total_usage: 150 }]);

  sandbox.world.passTime(phone.member, DAY);
  await use(app, 400);
  expect(phone.member.record.points - before).toBe(2 * app.daily_points);
});

test("an iPhone gets a link to Apple's store, and its install is reported once without the phone", async () => {
  const iPhone = { platform: 'ios' };
  const { destination } = await phone.post('/orbexa/api/v1/offers/2103/click.json', iPhone);
  expect(destination).toMatch(/^https:\/\/apps\.apple\.com\/app\/id\d+$/);
  // For an iPhone, the visit itself creates the install. The second visit must not add another,
  // and matching against an array of one also checks its length.
  for (const _visit of [1, 2]) await phone.get('/orbexa/api/v1/offers/2103/installing', iPhone);
  expect((await installs()).active).toMatchObject([{ offer_id: 2103 }]);
});

test('a goal pays as often as its caps allow', async () => {
  const app = await install(2105);
  const [scan] = app.bonuses;
  const before = phone.member.record.points;
  const complete = (offer_bonus_id: number) =>
    phone.post('/orbexa/api/v1/installed_apps/manual_complete_bonus', {
      installed_app_id: app.id,
      offer_bonus_id,
    });

  expect(await complete(scan.offer_bonus_id)).toEqual({ success: true });
  expect(await complete(scan.offer_bonus_id)).toEqual({ success: true });
  // Compared before the other goal is completed, so that only the two scans are in the difference.
  expect(phone.member.record.points - before).toBe(2 * scan.points);
  const order = app.bonuses[1];
  expect(await complete(order.offer_bonus_id)).toEqual({ success: true });
  // The second goal has used up its cap, so the server answers with success false instead of an
  // error. The first is not completed after two times, as its total cap is higher.
  expect(await complete(order.offer_bonus_id)).toEqual({ success: false });
  const [shown] = (await installs()).active;
  expect(shown.bonuses).toMatchObject([
    { completed: false, daily_count: 2 },
    { completed: true, available: false },
  ]);
});

test('an app is used in one session at a time', async () => {
  const app = await install(2101);
  const session = await phone.post('/orbexa/api/v1/app_sessions.json', {
    installed_app_id: app.id,
    target_duration: 180,
  });
  const running = await phone.get('/orbexa/api/v1/app_sessions/in_progress.json');
  expect(running).toMatchObject({ id: session.id, installed_app: { id: app.id }, duration: 180 });
  expect(running.device.advertising_id).toBe(phone.member.advertisingId);

  // These are milliseconds: 200 seconds pass, which is more than the 180 seconds of the session,
  // so none is in progress any more.
  sandbox.world.passTime(phone.member, 200_000);
  expect(await phone.get('/orbexa/api/v1/app_sessions/in_progress.json')).toEqual({});
});

test("each day's challenges are open goals in installed apps", async () => {
  await install(2101);
  const app = await install(2103);
  const goals = async () => {
    const group = await phone.get('/orbexa/api/v3/offer_challenges_unlimited');
    return group.challenges.map(
      ({ challenge_title }: { challenge_title: string }) => challenge_title,
    );
  };
  const [first, second] = app.bonuses;
  // The list mixes three kinds of tasks: more use of an app, an open goal, and a new install. The
  // goal is the first one of the app 2103.
  expect(await goals()).toEqual(['Keep playing', first.title, 'Install and open an app']);
  await phone.post('/orbexa/api/v1/installed_apps/manual_complete_bonus', {
    installed_app_id: app.id,
    offer_bonus_id: first.offer_bonus_id,
  });
  // A day passes before the second goal is expected, since the challenges are chosen per day.
  // Uninstalling the app then takes its goal out of the list.
  sandbox.world.passTime(phone.member, DAY);
  expect(await goals()).toContain(second.title);
  await phone.post(`/orbexa/api/v2/installed_apps/${app.id}/uninstall`);
  expect(await goals()).not.toContain(second.title);
});

test('a new member earns the first reward during the onboarding', async () => {
  // The spy only records the calls, and the real method still runs, so the onboarding moves on
  // while its completed steps are counted.
  const sendEvent = jest.spyOn(sandbox.world, 'sendEvent');
  const stepsDone = () =>
    sendEvent.mock.calls.filter(([, event]) => event === 'onboarding_step_completed').length;
  const challenge = () =>
    phone.member.record.features?.find(({ slug }) => slug === 'onboarding_challenge')?.data;

  const apps = [await install(2101), await install(2102), await install(2103)];
  // The three installs together complete one step, not three, and bring the first 15,000 points.
  expect(stepsDone()).toBe(1);
  expect(phone.member.record.points).toBe(15_000);

  const { player_id } = phone.member.record;
  await phone.put(`/api/v1/players/${player_id}/onboarding/app_tracking_enabled`);
  expect(challenge()).toMatchObject({ type: 'orbexa_challenge_list' });

  const { offer_challenges } = await phone.get('/orbexa/api/v2/offer_challenges.json', {
    group_name: 'cg1',
    count: 3,
  });
  // The first challenge asks for more use and the others are goals, so the test depends on this
  // order.
  const [moreUse, ...goals] = offer_challenges;
  const played = apps.find(({ bundle }) => bundle === moreUse.app_id);
  // Use is reported as a running total. If a challenge starts at 200 seconds and asks for 300
  // more, the report has to say 500.
  await use(played, moreUse.start_usage + moreUse.incremental_usage);
  for (const { guid } of goals) {
    await phone.put(`/orbexa/api/v2/offer_challenge/${guid}/complete`);
  }
  expect(challenge()).toMatchObject({ type: 'app_usage' });

  sandbox.world.passTime(phone.member, DAY);
  // Use on the following day completes what is left of the onboarding, which brings the steps from
  // one to four.
  await use(played, 900);
  expect(stepsDone()).toBe(4);
  // The 45,000 points include the 15,000 from above. The daily points come twice because the app
  // was used on two different days.
  expect(phone.member.record.points).toBe(45_000 + 2 * played.daily_points);
});
