/*
 * Checks what `PermissionsHelper` hands to its callbacks when the platform grants, denies, blocks
 * or fails. The first tests use the modules as imported. The iPhone group loads fresh copies under
 * another platform name, so its spies have to be set on those copies.
 */
import { advertisingId } from '../platform/advertisingId';
import { location } from '../platform/location';
import { Lib } from './Lib';
import { type PermissionKind, PermissionsHelper } from './PermissionsHelper';
import { Trigger } from './Trigger';

/**
 * Turns the callback into a promise; a callback that never comes makes the test time out.
 */
const request = (kind: PermissionKind) =>
  new Promise((resolve) => PermissionsHelper.requestPermission(kind, resolve));

// Android shows no prompt for the background before the rest is granted.
test.each([
  ['9', 'granted', ['granted', 'granted'], 0],
  ['14', 'granted', ['granted', 'granted', 'blocked'], 1],
  ['14', 'denied', ['denied', 'denied', 'denied'], 0],
] as const)('Android %s, location %s', async (version, answer, results, backgroundRequests) => {
  Lib.Device.info.platform_version = version;
  jest.spyOn(location, 'requestPermission').mockResolvedValue({ fine: answer, coarse: answer });
  // Spying on a method that is already spied returns the existing spy with its calls, so the count
  // is cleared for each row.
  const background = jest.spyOn(location, 'requestBackgroundPermission').mockClear();
  background.mockResolvedValue('blocked');
  // Android 9 gives two results, and 14 adds a third for the background. After a refusal that
  // third one is "denied" without any request, so the count stays 0.
  expect(await request('location')).toEqual(results);
  expect(background).toHaveBeenCalledTimes(backgroundRequests);
});

test('a facility that fails is an answer too', async () => {
  jest.spyOn(location, 'permission').mockRejectedValue(new Error('broken'));
  jest.spyOn(location, 'requestPermission').mockRejectedValue(new Error('broken'));
  expect(
    await new Promise((resolve) => PermissionsHelper.checkPermission('location', resolve)),
  ).toBe('error');
  // A failed request still gives a list, here with one entry, where a failed check gives the bare
  // text.
  expect(await request('location')).toEqual(['error']);
});

test('others hear that the member allows tracking before the caller does', async () => {
  const order: string[] = [];
  // Must be registered before the request, or the event would fire unheard.
  Trigger.next('Permissions.transparency_granted', 'test', () => order.push('event'));
  jest.spyOn(advertisingId, 'requestPermission').mockResolvedValue('granted');
  await request('app_tracking_transparency').then(() => order.push('callback'));
  expect(order).toEqual(['event', 'callback']);
});

describe('an iPhone', () => {
  const start = () => {
    // `doMock` affects only modules that are required after it, so the loaded ones are dropped
    // first. The three requires then share one registry, and `PermissionsHelper` meets the same
    // objects that the tests spy on.
    jest.resetModules();
    jest.doMock('../platform/platformName', () => ({ platformName: 'ios' }));
    return {
      ...(require('./PermissionsHelper') as typeof import('./PermissionsHelper')),
      ...(require('../platform/deviceInfo') as typeof import('../platform/deviceInfo')),
      ...(require('../platform/location') as typeof import('../platform/location')),
    };
  };

  // 14.5 is the first version that asks, and "15" without a minor part counts as later.
  test.each([
    ['14.4', false],
    ['14.5', true],
    ['15', true],
  ])('with iOS %s asks its member about tracking: %s', (version, asks) => {
    const iPhone = start();
    jest.spyOn(iPhone.deviceInfo, 'systemVersion').mockReturnValue(version);
    expect(iPhone.PermissionsHelper.isAppTrackingEligible()).toBe(asks);
  });

  test('is asked for its location at any time, in one question', async () => {
    const iPhone = start();
    // The background request alone supplies the whole answer: one entry, where Android 14 gives
    // three.
    jest.spyOn(iPhone.location, 'requestBackgroundPermission').mockResolvedValue('granted');
    const results = await new Promise((resolve) =>
      iPhone.PermissionsHelper.requestPermission('location', resolve),
    );
    expect(results).toEqual(['granted']);
  });
});
