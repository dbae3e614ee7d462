/*
 * Loads the device record while some of the phone's answers fail or never come, and checks what it
 * holds at once and after the other answers have arrived.
 */
import { deviceInfo } from '../../platform/deviceInfo';
import { localization } from '../../platform/localization';
import { location } from '../../platform/location';

const wait = () => new Promise((resolve) => setTimeout(resolve));

test('the record is filled in step by step, without what the phone does not provide', async () => {
  jest.spyOn(deviceInfo, 'name').mockRejectedValue(new Error('unavailable'));
  jest.spyOn(deviceInfo, 'userAgent').mockReturnValue(new Promise(() => {}));
  // 3,221,225,472 bytes are exactly 3072 MiB, and 1 free byte is rounded down to 0.
  jest.spyOn(deviceInfo, 'diskSpace').mockResolvedValue({ total: 3_221_225_472, free: 1 });
  jest.spyOn(location, 'permission').mockResolvedValue({ fine: 'granted', coarse: 'granted' });
  jest.spyOn(localization, 'locales').mockReturnValueOnce([]);
  // Loading the module already runs `Device.init()`, so it is required only now that the mocks are
  // in place.
  const { Device } = require('./Device') as typeof import('./Device');

  expect(Device.info).toMatchObject({ manufacturer: '', is_emulator: false, locale: 'unkown' });
  expect(Device.info).not.toHaveProperty('network_type');
  await wait();
  expect(Device.info).toMatchObject({
    manufacturer: 'Maker',
    name: '',
    user_agent: '',
    location_enabled: true,
    network_type: 'wifi',
    hd_space: 3072,
    hd_space_available: 0,
    fb_installed: false,
  });
  expect(Device.platformVersionIsAtLeast(14)).toBe(true);
  expect(Device.platformVersionIsAtLeast(15)).toBe(false);
});
