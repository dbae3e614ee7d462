/*
 * Tracks events and compares what reaches our own events service with what the analytics partner
 * gets. Each test begins with a restart at a fixed time and with a fixed stack of screens, which
 * makes the default properties predictable. Events tracked before signIn are held back and sent
 * when the member is set, so most tests sign in first and then wait for the requests with
 * answered().
 */
import { servers } from '../../../test/servers';
import { answered, type Services, startServices } from '../../../test/services';

let Lib: Services['Lib'];
let Trigger: Services['Trigger'];
let Store: Services['Store'];
let analytics: typeof import('../../platform/analytics')['analytics'];

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-22T10:00:00Z') });
  restart();
});

/** Restarts the app on the same phone. */
function restart() {
  ({ Lib, Trigger, Store } = startServices());
  // The source of an event is the second to last screen, here "offers".
  const screens = [{ name: 'home' }, { name: 'offers' }, { name: 'offer' }];
  jest.spyOn(Lib.Router, 'getNavStack').mockReturnValue(screens);
  ({ analytics } = require('../../platform/analytics'));
  jest.spyOn(analytics, 'logEvent');
  // Only a new answer of the phone is an event.
  Store.set('push_permission_status', 'disabled');
  require('../../app/provideServices').startListening();
}

const signIn = () => Lib.Member.set({ id: 1, player_id: 11, features: [] });
const sent = () => servers.received('POST /track.json').map(({ params }) => params);

test('our service gets the event unchanged, partners get it cleaned and with its revenue', async () => {
  signIn();
  const counted = jest.fn();
  Trigger.on('orbexa_install', 'test', counted);
  const offer = { payout: 50, ids: [1, 2], note: null };

  Lib.Event.track('orbexa_install', offer);
  await answered();

  const common = { payout: 50, source: 'offers', client_ts: '2026-03-22T10:00:00.000Z' };
  expect(sent()).toEqual([
    expect.objectContaining({
      name: 'orbexa_install',
      properties: { ...common, ids: [1, 2], note: null },
    }),
  ]);
  // Partners get no null values, and lists become text. VALUE is copied from payout, the revenue
  // property of this event.
  expect(analytics.logEvent).toHaveBeenCalledWith('orbexa_install', {
    ...common,
    ids: '[1,2]',
    VALUE: 50,
    CURRENCY: 'USD',
  });
  // This name is a counted event, so it also fires a trigger of the same name.
  expect(counted).toHaveBeenCalledTimes(1);
  // The defaults are added to a copy, so the caller's object stays as it was.
  expect(offer).toEqual({ payout: 50, ids: [1, 2], note: null });
});

test('an event waits for the member, but its name is remembered at once', async () => {
  Lib.Event.track('app_start');
  expect(Lib.Event.has_tracked('app_start')).toBe(1);
  await answered();
  expect(sent()).toEqual([]);

  signIn();
  // The waiting event was already sent during the sign-in, so it comes before this one.
  Lib.Event.track('app_resume');
  await answered();
  expect(sent().map(({ name }) => name)).toEqual(['app_start', 'app_resume']);
});

test('tracked names survive a restart and a sign-out', () => {
  Lib.Event.track('gift_card_selection_skipped');
  Store.clear();
  // After the store is emptied, the next new name writes the whole list from memory again. Without
  // this call, the earlier name would be lost in the restart.
  Lib.Event.track('login');
  restart();
  expect(Lib.Event.has_tracked('gift_card_selection_skipped')).toBe(1);
  expect(Lib.Event.has_tracked('never')).toBeUndefined();
});

test('an error of a partner does not stop the app', async () => {
  signIn();
  // Our own service is called before the partners, and an exception from one of them is caught, so
  // the event still arrives once.
  jest.mocked(analytics.logEvent).mockImplementation(() => {
    throw new Error('No such service');
  });
  Lib.Event.track('fist_bump');
  await answered();
  expect(sent()).toHaveLength(1);
});

describe('the list of accepted events', () => {
  const whitelist = 'GET /whitelist/clean.json';

  // Only a real list filters events. After an error or an unexpected body, both events are sent.
  test.each([
    ['a list', ['login'], 200, ['login']],
    ['an error', { error: 'Internal Server Error' }, 500, ['app_resume', 'login']],
    ['rubbish', 'login', 200, ['app_resume', 'login']],
  ])('after %s', async (_case, body, status, expected) => {
    servers.answer(whitelist, body, status);
    signIn();
    await answered();
    Lib.Event.track('app_resume');
    Lib.Event.track('login');
    await answered();
    expect(sent().map(({ name }) => name)).toEqual(expected);
  });

  test('is requested until it is loaded', async () => {
    signIn();
    await jest.advanceTimersByTimeAsync(5000);
    // Requests without a usable answer are counted first. The next sign-in adds the one that
    // succeeds, and the last sign-in adds none.
    const asked = servers.received(whitelist).length;
    servers.answer(whitelist, ['login']);
    signIn();
    await jest.advanceTimersByTimeAsync(5000);
    signIn();
    await jest.advanceTimersByTimeAsync(5000);
    expect(servers.received(whitelist)).toHaveLength(asked + 1);
  });
});

// The first two rows differ only in the ad type, so for this event and network the type decides.
test.each([
  ['ad_presented', 'interstitial', 'admob', true],
  ['ad_presented', 'banner', 'admob', false],
  ['ad_clicked', 'interstitial', 'chartboost', false],
  ['ad_closed', 'banner', 'adcolony', true],
])('%s of a %s by %s is sent: %s', async (name, ad_type, ad_network, isSent) => {
  signIn();
  Lib.Event.track(name, { ad_type, ad_network });
  await answered();
  expect(sent()).toHaveLength(isSent ? 1 : 0);
});
