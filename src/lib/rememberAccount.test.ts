import { servers } from '../../test/servers';
import { type Services, startServices } from '../../test/services';
import { wait } from './time/wait';

const offer = { id: 7, uid: 'a-7', campaign_type: 'cpi', app: { android_package_name: 'a' } };

const begun: [string, string, (lib: Services['Lib']) => unknown][] = [
  ['a fist bump', 'POST /track.json', ({ OmEvent }) => OmEvent.track('fist_bump')],
  ['an install', 'POST /v1/installed_apps.json', (lib) => lib.Orbexa.Usage.confirmInstall(offer)],
  [
    'the order of a sticker',
    'POST /api/v1/sticker_orders.json',
    () => {
      const { orderSticker } =
        require('../rewards/redemption/orderSticker') as typeof import('../rewards/redemption/orderSticker');
      return orderSticker({ first_name: 'Anna', address: '1 Main St' });
    },
  ],
];

test.each(begun)(
  '%s that a member has begun is not sent for the next one',
  async (_what, route, begin) => {
    jest.useFakeTimers();
    const { Lib } = startServices();
    const { AppAvailability } =
      require('../platform/appAvailability') as typeof import('../platform/appAvailability');
    jest
      .spyOn(AppAvailability, 'checkInstalled')
      .mockImplementation((_app, onInstalled) => onInstalled());
    servers.answer('GET /contests/get_hourly', []);
    servers.answer('GET /contests/get_specials', []);
    servers.answer('GET /v2/installed_apps.json', { active: [] });
    servers.answer('PUT /api/v2/members/pii.json', { status: 'success' });
    const serve = globalThis.fetch;
    globalThis.fetch = async (...call) => {
      const answer = await serve(...call);
      await wait(5000);
      return answer;
    };
    const timesSent = async (isReplaced: boolean) => {
      Lib.Member.set({ id: 1, player_id: 11, features: [] });
      begin(Lib);
      await jest.advanceTimersByTimeAsync(1000);
      if (isReplaced) Lib.Member.set({ id: 2, player_id: 22, features: [] });
      await jest.advanceTimersByTimeAsync(30_000);
      return servers.received(route).length;
    };
    expect(await timesSent(true)).toBe(0);
    expect(await timesSent(false)).toBe(1);
  },
);
