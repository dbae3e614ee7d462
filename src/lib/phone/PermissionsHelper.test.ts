/*
 * Checks what callers of the permission helper receive on Android and on iPhones, also when the
 * phone fails. The helper reads the platform once, when it loads, so the iPhone tests load a new
 * copy of it under another platform name.
 */
import { advertisingId } from '../../platform/advertisingId';
import { location } from '../../platform/location';
import { Lib } from '../Lib';
import { Trigger } from '../Trigger';
import { type PermissionKind, PermissionsHelper } from './PermissionsHelper';

const request = (kind: PermissionKind) =>
  new Promise((resolve) => PermissionsHelper.requestPermission(kind, resolve));

// From Android 10 on, the list has a third entry with the state of the background permission,
// which is read but not requested.
test.each([
  ['9', ['granted', 'granted']],
  ['14', ['granted', 'granted', 'denied']],
])(
  'Android %s is asked for the location only, not for the background',
  async (version, results) => {
    Lib.Device.info.platform_version = version;
    const granted = { fine: 'granted', coarse: 'granted' } as const;
    jest.spyOn(location, 'requestPermission').mockResolvedValue(granted);
    jest.spyOn(location, 'backgroundPermission').mockResolvedValue('denied');
    // Spying again on the same method returns the existing spy with its calls, so they are cleared
    // for each version.
    const background = jest.spyOn(location, 'requestBackgroundPermission').mockClear();
    expect(await request('location')).toEqual(results);
    expect(background).not.toHaveBeenCalled();
  },
);

test('a failure of the phone is a result too', async () => {
  jest.spyOn(location, 'permission').mockRejectedValue(new Error('broken'));
  jest.spyOn(location, 'requestPermission').mockRejectedValue(new Error('broken'));
  expect(
    await new Promise((resolve) => PermissionsHelper.checkPermission('location', resolve)),
  ).toBe('error');
  // A request wraps the error in a list, so callers can read the first entry in any case; a check
  // gives the bare word.
  expect(await request('location')).toEqual(['error']);
});

test('the event about allowed tracking fires before the callback', async () => {
  const order: string[] = [];
  Trigger.next('Permissions.transparency_granted', 'test', () => order.push('event'));
  jest.spyOn(advertisingId, 'requestPermission').mockResolvedValue('granted');
  await request('app_tracking_transparency').then(() => order.push('callback'));
  expect(order).toEqual(['event', 'callback']);
});

describe('an iPhone', () => {
  // Unlike `jest.mock`, `doMock` is not hoisted, so it applies to the modules required after it.
  // Spies have to be set on the returned objects, since the imports at the top belong to the
  // earlier copies.
  const start = () => {
    jest.resetModules();
    jest.doMock('../../platform/platformName', () => ({ platformName: 'ios' }));
    return {
      ...(require('./PermissionsHelper') as typeof import('./PermissionsHelper')),
      ...(require('../../platform/deviceInfo') as typeof import('../../platform/deviceInfo')),
      ...(require('../../platform/location') as typeof import('../../platform/location')),
    };
  };

  // 14.5 is the first version that asks. "15" has no minor part and still compares as later.
  test.each([
    ['14.4', false],
    ['14.5', true],
    ['15', true],
  ])('with iOS %s asks for permission to track: %s', (version, asks) => {
    const iPhone = start();
    jest.spyOn(iPhone.deviceInfo, 'systemVersion').mockReturnValue(version);
    expect(iPhone.PermissionsHelper.isAppTrackingEligible()).toBe(asks);
  });

  test('asks once for the location, including the background', async () => {
    const iPhone = start();
    jest.spyOn(iPhone.location, 'requestBackgroundPermission').mockResolvedValue('granted');
    const results = await new Promise((resolve) =>
      iPhone.PermissionsHelper.requestPermission('location', resolve),
    );
    // There is a single entry, because an iPhone is asked for the background permission straight
    // away.
    expect(results).toEqual(['granted']);
  });
});
