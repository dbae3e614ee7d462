import { anna, startApp } from '../../test/app';
import { servers } from '../../test/servers';

const broken = () => Promise.reject(new Error('broken'));
const silent = () => new Promise<never>(() => {});
const invalid = () => Promise.resolve('invalid' as never);

test.each([
  ['fails', broken],
  ['does not respond', silent],
  ['sends invalid data', invalid],
])('the rooms open on a phone that %s', async (_trouble, answer) => {
  const { advertisingId } = require('../platform/advertisingId');
  const { connectivity } = require('../platform/connectivity');
  const { location } = require('../platform/location');
  const { analytics } = require('../platform/analytics');
  jest.spyOn(advertisingId, 'refresh').mockImplementation(answer);
  jest.spyOn(connectivity, 'state').mockImplementation(answer);
  jest.spyOn(location, 'permission').mockImplementation(answer);
  jest.spyOn(analytics, 'appInstanceId').mockImplementation(answer);

  const { screen, wait } = await startApp();
  await wait(6);
  screen.getByRole('tab', { name: 'EARN', selected: true });
});

const respond = (text: string, status: number) => async () => ({
  ok: status < 300,
  status,
  headers: new Headers(),
  text: async () => text,
});
const maintenance = { system_maintenance: 'We are polishing the stars.' };

test.each([
  ['fail', broken, /Uh Oh/],
  ['do not respond', silent, /Uh Oh/],
  ['send invalid data', respond('<html>', 200), /Uh Oh/],
  ['are in maintenance', respond(JSON.stringify(maintenance), 503), /polishing/],
])('a first start waits while the servers %s, and then goes on', async (_trouble, answer, text) => {
  const originalFetch = globalThis.fetch;
  globalThis.fetch = answer as () => Promise<never>;
  const { screen, wait } = await startApp();
  await wait(25);
  screen.getByText(text);

  globalThis.fetch = originalFetch;
  await wait(12);
  screen.getByRole('tab', { name: 'EARN', selected: true });
  // The theme depends on the member's record, so it can't be chosen earlier.
  expect(require('../account/Theme').Theme.isDefault()).toBe(true);
});

test('a sign-in that takes twelve seconds still leads into the app', async () => {
  const served = globalThis.fetch;
  globalThis.fetch = (async (url, init) => {
    if (String(url).includes('/login/')) await new Promise((done) => setTimeout(done, 12_000));
    return served(url, init);
  }) as typeof fetch;

  const { screen, wait } = await startApp();
  await wait(9);
  expect(screen.queryByRole('tab')).toBeNull();
  await wait(2);
  screen.getByRole('tab', { name: 'EARN', selected: true });
});

test('a link that starts the app opens its screen above the rooms', async () => {
  const { links } = require('../platform/links');
  jest.spyOn(links, 'initial').mockResolvedValue('gleamplay://more?x=1');
  const { screen, press } = await startApp();
  screen.getByText('Contest Winners');
  await press('Back');
  screen.getByRole('tab', { name: 'EARN', selected: true });
});

test('after a sign-out, the app waits for a new account and begins with its setup', async () => {
  const signin = 'POST /api/v3/login/adid';
  const { Lib, screen, run, wait } = await startApp();
  servers.answer('POST /login/signout.json', {});
  servers.silence(signin);
  await run(() => Lib.Member.signout());
  await wait(8);
  screen.getByText(/Uh Oh/);

  const asks = { name: 'demographics_question_tile', value: 'visible' };
  const features = [{ slug: 'trivia' }];
  const bert = { ...anna, id: 2, guid: 'bert', gender: null, features, feature_flags: [asks] };
  servers.answer(signin, bert);
  await wait(4);
  expect(Lib.Member.current.guid).toBe('bert');
  expect(screen.queryByText(/Uh Oh/)).toBeNull();
  expect(screen.queryByRole('tab')).toBeNull();
  const { store } = require('./state/store');
  expect(store.getState().mentorix.features).toMatchObject(features);
  // The device's own ID would have signed the old account in again.
  const [own, ...others] = servers.received(signin).map(({ params }) => params.device_id);
  expect(others).not.toContain(own);
});

test.each([
  ['saving for gear reads that they have to choose again', {}, 1],
  ['who has just ordered the gear reads nothing', { gift_card_id: 5 }, 0],
])('on EARN, a member %s', async (_case, placed, alerts) => {
  const { Lib, run } = await startApp();
  const alert = jest.spyOn(Lib.Modals, 'alert');
  await run(() => Lib.Router.goto('more'));
  Lib.Prize.current = { id: 5, template: 'gear', name: 'Jersey' };
  Lib.Redemption.placed = placed as never;
  await run(() => Lib.Router.back());
  expect(Lib.Prize.chosen().id).toBeUndefined();
  expect(alert).toHaveBeenCalledTimes(alerts);
});
