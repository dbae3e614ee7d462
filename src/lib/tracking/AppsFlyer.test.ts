/*
 * Plays the role of the attribution service: it captures the listener that AppsFlyer registers,
 * sends it conversion events and checks what the app stores, opens, credits and posts to the
 * server. Each test begins with a restart, which replaces the service objects and the captured
 * listener, so the shared variables must be read afresh after it. Signing out and restarting
 * within a test shows what is kept on the phone.
 */
import { servers } from '../../../test/servers';
import { answered, replaceServices, type Services, startServices } from '../../../test/services';
import type { ConversionEvent } from '../../platform/attribution';

let Lib: Services['Lib'];
let Trigger: Services['Trigger'];
let attribution: typeof import('../../platform/attribution')['attribution'];
let sendEvent: (event: ConversionEvent) => void;

beforeEach(() => {
  jest.useFakeTimers();
  restart();
});

/** Restarts the app on the same phone. */
function restart() {
  ({ Lib, Trigger } = startServices());
  // Required again after the start, to get the same module instance that the new services use.
  ({ attribution } = require('../../platform/attribution'));
  // The listener is registered while the AppsFlyer module loads, so this must be in place before
  // Lib.AppsFlyer is first used below.
  jest.spyOn(attribution, 'onConversionData').mockImplementation((listener) => {
    sendEvent = listener;
  });
  Lib.AppsFlyer.init();
  jest.spyOn(Lib.Event, 'track').mockReturnValue();
}

const firstLaunch = (data: Record<string, unknown>) =>
  sendEvent({ status: 'success', type: 'onInstall', data: { is_first_launch: true, ...data } });

test('the origin of an installation survives a failure of the service and a sign-out', async () => {
  // Keys are put in lower case before they are stored, so MEDIA_SOURCE is read back as
  // media_source. The failed event after it is only logged and can't replace the origin.
  firstLaunch({ MEDIA_SOURCE: 'newsfeed', af_status: 'Non-organic' });
  sendEvent({ status: 'failure', type: 'onInstall', data: { media_source: 'nowhere' } });
  require('../../account/emptyStore').emptyStore();

  restart();
  await answered();
  expect(Lib.AppsFlyer.installData()).toMatchObject({ media_source: 'newsfeed' });
  // The stored origin is loaded, but being ready also takes a device ID, which is still null here.
  expect(Lib.AppsFlyer.ready()).toBe(false);
});

test('only editions with invitations have a template for them', async () => {
  jest.spyOn(attribution, 'start').mockResolvedValue();
  jest.spyOn(attribution, 'deviceId').mockResolvedValue('phone');
  const template = jest.spyOn(attribution, 'setInviteTemplate');
  Lib.AppsFlyer.init();
  await answered();
  expect(template).not.toHaveBeenCalled();
  expect(Lib.AppsFlyer.ready()).toBe(true);
  expect(Lib.AppsFlyer.appsFlyerUID()).toBe('phone');

  Lib.Build.init({ invite_template_id: 'ab12' });
  Lib.AppsFlyer.init();
  await answered();
  expect(template).toHaveBeenCalledWith('ab12');
});

describe('an invitation', () => {
  const invite = (af_referrer_customer_id: string, is_first_launch = true) => {
    const setReferrer = jest.fn();
    replaceServices({ Recruit: { setReferrer } });
    // is_first_launch is passed again because firstLaunch spreads the data over its own default of
    // true.
    firstLaunch({ media_source: 'af_app_invites', af_referrer_customer_id, is_first_launch });
    return setReferrer;
  };

  test('credits the member who sent it', () => {
    // "1234" is "MTIzNA==" in Base64 and "MTIzNA%3D%3D" in a link. Both steps are undone, and the
    // text becomes the number 1234.
    expect(invite(encodeURIComponent(btoa('1234')))).toHaveBeenCalledWith(1234);
    expect(Lib.Event.track).toHaveBeenCalledWith('app_invite_recruit_opened_app', {
      referrer: 1234,
    });
  });

  // The first two make decoding throw, "anna" fails the check for digits, and "0" passes it but
  // counts as no ID.
  test.each([
    ['no Base64', '***'],
    ['no encoded text', '%'],
    ['no number', btoa('anna')],
    ['no member', btoa('0')],
  ])('that holds %s credits nobody', (_case, id) => {
    expect(invite(id)).not.toHaveBeenCalled();
  });

  test('is only used at the first start', () => {
    expect(invite(btoa('1234'), false)).not.toHaveBeenCalled();
  });
});

// Only digits are accepted as an ID, so a path such as "../17" opens nothing. Of "17,18" the first
// prize is chosen, and parameters after the "&" are ignored.
test.each([
  ['gleamplay://content?id=7&from=mail', { component: 'content', params: { id: 7 } }, undefined],
  ['gleamplay://content?id=../../member/backdate', null, undefined],
  ['gleamplay://content', null, undefined],
  ['gleamplay://prize_id=17,18', null, 17],
  ['gleamplay://prize_id=../17', null, undefined],
  ['gleamplay://points', null, undefined],
])('the campaign link %s', (link, intent, prize) => {
  const choose = jest.fn();
  replaceServices({ Prize: { auto_choose_prize_by_id: choose } });
  sendEvent({ status: 'success', type: 'onAppOpenAttribution', data: { link } });
  expect(Lib.LinkingHelper.intentUrl).toEqual(intent);
  expect(choose.mock.calls).toEqual(prize ? [[prize]] : []);
});

test('the origin is sent once there is a member, unless the server knows it', async () => {
  const route = 'POST /member/attributions';
  servers.answer(route, { status: 'success' });
  // The origin arrives while the member is anonymous, so nothing is posted until Member.loaded
  // fires.
  firstLaunch({ af_status: 'Organic' });
  await answered();
  expect(servers.received(route)).toEqual([]);

  Lib.Member.set({ id: 1, player_id: 11, features: [] });
  Trigger.fire('Member.loaded');
  await answered();
  const [call] = servers.received(route);
  expect(call?.params).toMatchObject({ memberId: 1, apps_flyer_data: { af_status: 'Organic' } });

  // With af_status known from the server, another conversion event adds no second request.
  Lib.Targeting.cache({ attribution: { af_status: 'Organic' } });
  firstLaunch({});
  await answered();
  expect(servers.received(route)).toHaveLength(1);
});
