/*
 * Replaces the phone's answer about its advertising ID and checks the events, the ID and the
 * permission that result from a refresh. The tests up to the slow phone share one AdTracking
 * module, so the ID that one test stores is the starting point of the next, and their order
 * matters. The last test starts fresh services, because the platform is read when the module
 * loads.
 */
import { startServices } from '../../../test/services';
import { advertisingId } from '../../platform/advertisingId';
import { alertQueue } from '../../platform/alertQueue';
import { Build } from '../edition/Build';
import { type EventName, Trigger } from '../Trigger';
import { AdTracking } from './AdTracking';

const answer = (id: string | undefined, trackingEnabled: boolean) =>
  jest.spyOn(advertisingId, 'refresh').mockResolvedValue({ advertisingId: id, trackingEnabled });

const heard: string[] = [];
/**
 * The first four are in the order in which a first successful refresh fires them, so a slice of
 * this list serves as the expected result.
 */
const names: EventName[] = [
  'AdTracking.initialized',
  'advertising_id.changed',
  'device_id.changed',
  'AdTracking.refreshed',
  'AdTracking.failed',
];
for (const name of names) {
  Trigger.on(name, 'test', () => heard.push(name), undefined, false, true);
}
beforeEach(() => {
  jest.useFakeTimers();
  heard.length = 0;
});

test('a refresh fires events for what has changed', async () => {
  answer('one', true);
  await AdTracking.refresh();
  expect(AdTracking.adId()).toBe('one');
  expect(heard).toEqual(names.slice(0, 4));

  heard.length = 0;
  await AdTracking.refresh();
  expect(heard).toEqual(['AdTracking.refreshed']);

  // The ID stays "one" and only the permission changes, so device_id.changed must not fire. The ID
  // is then hidden from normal callers, but still returned with force.
  heard.length = 0;
  answer('one', false);
  await AdTracking.refresh();
  expect(heard).toEqual(['advertising_id.changed', 'AdTracking.refreshed']);
  expect([AdTracking.adId(), AdTracking.adId(true), AdTracking.enabled()]).toEqual([
    null,
    'one',
    false,
  ]);
});

test('developers have their own ID in debug builds', () => {
  Build.init({ debug: true });
  expect(AdTracking.adId()).toMatch(/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/);
  expect(AdTracking.adId()).toBe(AdTracking.adId(true));
  // The build setting outlives this test. Left on, it could make adId() return the developer's ID
  // in the tests below.
  Build.init({ debug: false });
});

test('if the phone provides no ID, the known one stays', async () => {
  const before = AdTracking.adId(true);
  jest.spyOn(advertisingId, 'refresh').mockRejectedValue(new Error('no Play Services'));
  await AdTracking.refresh();
  expect(heard).toEqual(['AdTracking.failed']);
  expect(AdTracking.adId(true)).toBe(before);
  expect(alertQueue.current()?.title).toBe('Error Starting Google Play Services');
});

test('callers stop waiting for a slow phone, but a late ID is still used', async () => {
  let phoneAnswers: (info: { trackingEnabled: boolean; advertisingId: string }) => void = () => {};
  jest.spyOn(advertisingId, 'refresh').mockReturnValue(
    new Promise((resolve) => {
      phoneAnswers = resolve;
    }),
  );
  const refreshed = AdTracking.refresh();
  // This is exactly the time after which a refresh reports a failure and resolves, while the
  // request to the phone remains open.
  await jest.advanceTimersByTimeAsync(5_000);
  await refreshed;
  expect(heard).toEqual(['AdTracking.failed']);
  phoneAnswers({ trackingEnabled: true, advertisingId: 'late' });
  // Advancing by zero runs the pending promise callbacks, which store the late ID.
  await jest.advanceTimersByTimeAsync(0);
  expect(AdTracking.adId()).toBe('late');
  jest.useRealTimers();
});

test.each([
  ['denied', true],
  ['blocked', false],
] as const)('an iPhone where tracking is %s allows it: %s', async (permission, allowed) => {
  // This has to come before the services load, since AdTracking compares the platform name only
  // once.
  jest.doMock('../../platform/platformName', () => ({ platformName: 'ios' }));
  const { Lib } = startServices();
  const phone =
    require('../../platform/advertisingId') as typeof import('../../platform/advertisingId');
  jest.spyOn(phone.advertisingId, 'permission').mockResolvedValue(permission);
  // The phone itself reports no tracking, so the result depends on the permission alone: anything
  // but "blocked" allows it.
  jest.spyOn(phone.advertisingId, 'refresh').mockResolvedValue({ trackingEnabled: false });
  await Lib.AdTracking.refresh();
  expect(Lib.AdTracking.enabled()).toBe(allowed);
});
