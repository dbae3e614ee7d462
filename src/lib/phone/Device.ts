/*
 * Keeps one record of facts about the phone. What can be read at once is set when the object is
 * built; `init`, run at the end of the module, starts the slower lookups, which write their own
 * fields as they answer, in no fixed order. Changed settings and a return to the app refresh some
 * of the fields later.
 */
import { deviceInfo } from '../../platform/deviceInfo';
import { DeviceManagerAndroid } from '../../platform/deviceManager';
import { type LocaleInfo, localization } from '../../platform/localization';
import { platformName } from '../../platform/platformName';
import { screen } from '../../platform/screen';
import { usageStats } from '../../platform/usageStats';
import { Debug } from '../Debug';
import { Lib } from '../Lib';
import { Trigger } from '../Trigger';
import { PermissionsHelper } from './PermissionsHelper';
import { SponsorGuard } from './SponsorGuard';

/** The phone's data that are sent to servers. Storage sizes are in MiB. */
interface DeviceRecord {
  manufacturer: string;
  name: string;
  user_agent: string;
  is_emulator: boolean;
  platform: string;
  platform_version: string;
  model: string;
  brand: string;
  model_id: string;
  bundle_id: string;
  screen_width: number;
  screen_height: number;
  pixel_ratio: number;
  is_tablet: boolean;
  /**
   * The fields from here on are absent until they are known, while those above have a value from
   * the start.
   */
  locales?: LocaleInfo[];
  locale?: string;
  currency?: string[];
  country?: string;
  time_zone?: string;
  auto_date?: boolean;
  auto_timezone?: boolean;
  location_enabled?: boolean;
  network_type?: string;
  hd_space?: number;
  hd_space_available?: number;
  /**
   * Both memory sizes are read on Android only and stored as the platform gives them, without the
   * conversion that storage sizes get.
   */
  memory?: number;
  memory_available?: number;
  usage_enabled?: boolean;
  fb_installed?: boolean;
}

const isAndroid = platformName === 'android';

export const Device = {
  /** The phone's record. Some fields are filled in later; requests send what is known so far. */
  info: {
    manufacturer: '',
    name: '',
    user_agent: '',
    is_emulator: false,
    platform: deviceInfo.systemName(),
    platform_version: deviceInfo.systemVersion(),
    model: deviceInfo.model(),
    brand: deviceInfo.brand(),
    model_id: deviceInfo.hardwareId(),
    bundle_id: deviceInfo.bundleId(),
    screen_width: screen.window().width,
    screen_height: screen.window().height,
    pixel_ratio: screen.pixelRatio(),
    is_tablet: deviceInfo.isTablet(),
  } as DeviceRecord,

  init() {
    fill('manufacturer', deviceInfo.manufacturer());
    fill('name', deviceInfo.name());
    fill('user_agent', deviceInfo.userAgent());
    fill('is_emulator', deviceInfo.isEmulator());
    Device.isLocationEnabled((enabled) => {
      Device.info.location_enabled = enabled;
    });
    Device.getNetworkStateType((type) => {
      Device.info.network_type = type;
    });
    Device.getMemoryStats((total, available) => {
      Object.assign(Device.info, { hd_space: total, hd_space_available: available });
    });
    if (isAndroid) {
      DeviceManagerAndroid.getMemoryInfo(({ total, available }) => {
        Object.assign(Device.info, { memory: total, memory_available: available });
      });
    }
    Device.isUsageEnabled();
    SponsorGuard.isFacebookInstalled(
      () => {
        Device.info.fb_installed = true;
      },
      () => {
        Device.info.fb_installed = false;
      },
    );
    Device.setLocationData();
    localization.onChange(Device.setLocationData);
    // Members can change the access to usage times in the phone's settings while they are away, so
    // it is read again when they return.
    Trigger.on('App.resume', 'Device.isUsageEnabled', Device.isUsageEnabled);
  },

  isEmulator: () => deviceInfo.isEmulator(),
  // Goes by the pixel density, not by the screen's size: a ratio of 2 counts as smaller, a ratio
  // of 3 does not.
  isSmallerDevice: () => Device.info.pixel_ratio <= 2,
  appName: () => deviceInfo.appName(),
  // Compares only the leading whole number, so "14.5" counts as 14. A version that does not start
  // with a number gives NaN, and the answer is false.
  platformVersionIsAtLeast: (major: number) =>
    Number.parseInt(Device.info.platform_version, 10) >= major,

  // On iPhones this depends on the background permission, which `checkPermission` reads there for
  // "location". Any result but "granted" gives false, "error" included.
  isLocationEnabled(callback: (enabled: boolean) => void) {
    PermissionsHelper.checkPermission('location', (result) => callback(result === 'granted'));
  },

  /** Updates whether the app may read the usage times of other apps. */
  isUsageEnabled() {
    if (!isAndroid) return;
    // The platform says whether the permission is still needed; the record holds the opposite.
    const enabled = usageStats.needPermission().then((needed) => !needed);
    fill('usage_enabled', enabled);
  },

  /** Updates the language, region and time settings, which may change while the app runs. */
  setLocationData() {
    const locales = localization.locales();
    Object.assign(Device.info, {
      locales,
      locale: Device.getpreferredLanguage(locales),
      currency: localization.currencies(),
      country: localization.country(),
      time_zone: localization.timeZone(),
    });
    // On other platforms the two automatic settings stay absent.
    if (!isAndroid) return;
    Device.info.auto_date = localization.hasAutomaticDate();
    Device.info.auto_timezone = localization.hasAutomaticTimeZone();
  },

  // The first locale counts as the preferred one. An empty or missing list gives the fallback
  // text.
  getpreferredLanguage: (locales?: LocaleInfo[]) => locales?.[0]?.languageTag ?? 'unkown',

  // Calls back at once if the phone has already reported its connection. Otherwise it asks, and if
  // that fails the callback never runs, so `network_type` stays absent.
  getNetworkStateType(callback: (type: string) => void) {
    const known = Lib.Network.info;
    if (known) callback(known.type);
    else Lib.Network.checkConnection((state) => callback(state.type));
  },

  /** Returns the total and the free storage, in MiB. */
  getMemoryStats(callback: (total: number, available: number) => void) {
    // A failure calls back too, with 0 for both sizes, so the storage fields are set in either
    // case.
    deviceInfo.diskSpace().then(
      ({ total, free }) => callback(mebibytes(total), mebibytes(free)),
      () => callback(0, 0),
    );
  },
};

/**
 * Rounds down to whole MiB: 1,572,864 bytes are 1.5 MiB and give 1. A missing size or NaN counts
 * as 0.
 */
const mebibytes = (bytes: number) => Math.floor((bytes || 0) / 2 ** 20);

/**
 * Writes the field once the promise resolves. A failure is only logged, so the field keeps its
 * earlier value or stays absent, and the other lookups go on. The type parameter ties the value to
 * the type of its field.
 */
function fill<Field extends keyof DeviceRecord>(
  field: Field,
  result: Promise<DeviceRecord[Field]>,
) {
  result.then(
    (value) => {
      Device.info[field] = value;
    },
    (error) => Debug.log('device:info', field, error),
  );
}

// Has to come after the declaration of `Device`, because a constant cannot be read before its own
// line has run.
Device.init();
