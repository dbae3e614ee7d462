import { servers } from '../../test/servers';
import { answered, type Services, startServices } from '../../test/services';
import type { Offer } from '../lib/records/OfferModel';

const route = 'GET /v2/offers.json';
const offer = (id: number, more: Offer = {}): Offer => ({
  id,
  campaign_type: 'ongoing_usage',
  rewarded: true,
  point_potential: { goal: 1000 },
  app: { android_package_name: `app.${id}` },
  ...more,
});

let Lib: Services['Lib'];

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib } = startServices());
  servers.answer(route, { status: 'ok', result: [offer(1), offer(2)] });
});

const later = () => jest.advanceTimersByTimeAsync(1000);
const ids = async (body: ReturnType<typeof Lib.Orbexa.Offer.index>) =>
  (await body)?.result.map(({ id }) => id);

test('every caller gets offers, and equal requests are sent once a second', async () => {
  const { index } = Lib.Orbexa.Offer;
  const replies = [index({ limit: 20 }), index({ limit: 5 }), index({ limit: 20 })].map(ids);
  await answered();
  expect(await Promise.all(replies)).toEqual([
    [1, 2],
    [1, 2],
    [1, 2],
  ]);
  expect(servers.received(route)).toHaveLength(2);

  jest.advanceTimersByTime(10);
  await Promise.all([Lib.Orbexa.Offer.trackBlacklist(offer(1), 'hidden_by_user'), answered()]);
  const next = ids(index({ limit: 20 }));
  await answered();
  expect(servers.received(route)).toHaveLength(2);
  await later();
  expect(await next).toEqual([2]);

  servers.silence(route);
  const failed = index({ limit: 20 });
  await later();
  expect(await failed).toBeNull();
});

test.each<[string, Offer, Offer[]]>([
  ['without a campaign', { campaign_type: null }, []],
  ['without an app', { app: null }, []],
  ['that pays for an action, while a bonus is active', { campaign_type: 'cpa' }, []],
  ['on a web page', { campaign_type: 'web', app: {} }, [expect.objectContaining({ id: 1 })]],
])('an offer %s', async (_case, fields, shown) => {
  jest.spyOn(Lib.Bonus, 'active').mockReturnValue({ id: 3 });
  servers.answer(route, { result: [offer(1, fields)] });
  const body = Lib.Orbexa.Offer.index();
  await answered();
  expect(await body).toEqual({ result: shown });
});

test.each<[string, Offer, number[]]>([
  ['an install and use', { campaign_type: 'cpi' }, [0, 100, 900]],
  ['an action', { campaign_type: 'cpa' }, [0, 1000]],
  ['three days', { campaign_type: 'use_3_days' }, [0, 100, 100, 800]],
  ['days of use', { target_usage_days: 2 }, [0, 25, 25]],
  ['nothing', { rewarded: false }, [0]],
  ['a web page', { campaign_type: 'web' }, [100]],
])('the steps of an offer that pays for %s', (_case, fields, points) => {
  const isDaily = 'target_usage_days' in fields;
  jest
    .spyOn(Lib.Orbexa.Install, 'forOffer')
    .mockReturnValue(isDaily ? ({ daily_points: 25 } as never) : null);
  expect(Lib.Orbexa.Offer.points(offer(1, fields))).toEqual(points);
});
