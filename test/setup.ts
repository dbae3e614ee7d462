import type { AdvertisingId } from '../src/platform/advertisingId';
import type { AppAvailability } from '../src/platform/appAvailability';
import type { AppStateFacility } from '../src/platform/appState';
import type { Connectivity } from '../src/platform/connectivity';
import type { CrashReports } from '../src/platform/crashReports';
import type { DeviceInfo } from '../src/platform/deviceInfo';
import type { DeviceManagerAndroid } from '../src/platform/deviceManager';
import type { Intents } from '../src/platform/intents';
import type { KeyValueStorage } from '../src/platform/keyValueStorage';
import type { Links } from '../src/platform/links';
import type { Localization } from '../src/platform/localization';
import type { LocationFacility } from '../src/platform/location';
import type { LocalNotifications } from '../src/platform/notifications';
import type { PushMessages } from '../src/platform/pushMessages';
import type { Realtime } from '../src/platform/realtime';
import type { Redirects } from '../src/platform/redirects';
import type { SavedFiles } from '../src/platform/savedFiles';
import type { SecureStorage } from '../src/platform/secureStorage';

/*
 * The fake phone of the unit tests. It is online, without other apps and without permissions. Each test
 * starts with an empty storage, and `jest.resetModules()` restarts the app on the same phone. Tests can change
 * single functions: `jest.spyOn(location, 'position').mockResolvedValue({ latitude: 1, longitude: 2 })`.
 */

const mockValues = new Map<string, string>();
const mockSecrets = new Map<string, string>();

// Makes all services available. Each one loads when a test first uses it.
require('../src/app/provideServices');

// Each test starts with an empty cache.
afterEach(() => require('../src/lib/server/useServerData').serverData.clear());

// Timers that are still running after the last test of a file could fail a test of the next file.
const waiting = new Set<ReturnType<typeof setTimeout>>();
for (const start of ['setTimeout', 'setInterval'] as const) {
  const native = globalThis[start];
  const noted = (...args: Parameters<typeof setTimeout>) => {
    const timer = native(...args);
    waiting.add(timer);
    return timer;
  };
  globalThis[start] = Object.assign(noted, native) as never;
}
afterAll(() => {
  for (const timer of waiting) clearTimeout(timer);
});

beforeEach(() => {
  mockValues.clear();
  mockSecrets.clear();
});

// A reported error fails the test, unless the test expects it:
// `jest.spyOn(crashReports, 'report').mockReturnValue()`.
const mockReported: Error[] = [];
jest.mock('../src/platform/crashReports', () => {
  const crashReports: CrashReports = {
    log() {},
    report: (error) => void mockReported.push(error),
    crash() {},
  };
  return { crashReports };
});
afterEach(() => {
  const [error] = mockReported.splice(0);
  if (error) throw error;
});

// Only errors are logged, so that the messages of failing tests are easy to find.
jest.mock('../src/lib/Debug', () => {
  const { Debug } = jest.requireActual<typeof import('../src/lib/Debug')>('../src/lib/Debug');
  Debug.setLogLevel('error');
  Debug.init();
  return { Debug };
});

// Changes are rendered at once. This detects changes that are caused by rendering, in an endless loop.
const mockMostChanges = 1000;
let mockChanges = 0;
beforeEach(() => {
  mockChanges = 0;
});
jest.mock('../src/lib/rendering/throttleRender', () => ({
  throttleRender: (action: () => void) => () => {
    const { Trigger } = require('../src/lib/Trigger');
    mockChanges += 1;
    if (mockChanges === mockMostChanges) Trigger.reset();
    if (mockChanges > mockMostChanges) {
      const [event = 'an action'] = Object.keys(Trigger.fired);
      throw new Error(`Rendering causes ${event} each time. Move it to an effect.`);
    }
    action();
  },
}));

// Rendered components are updated after all changes, like the screens of the app.
jest.mock('@testing-library/react-native', () => {
  const kit = jest.requireActual<typeof import('@testing-library/react-native')>(
    '@testing-library/react-native',
  );
  const { Live } = require('../src/lib/rendering/useLive');
  // These services fire an event when they load, which must not happen during rendering.
  for (const service of ['Program', 'Targeting']) require('../src/lib/Lib').Lib[service];
  const render: typeof kit.render = (element, options) =>
    kit.render(element, { wrapper: Live, ...options });
  const renderHook: typeof kit.renderHook = (hook, options) =>
    kit.renderHook(hook, { wrapper: Live, ...options });
  return Object.create(kit, { render: { value: render }, renderHook: { value: renderHook } });
});

// The icon fonts are loaded from the start, so that no icon re-renders after its test.
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), isLoaded: () => true }));

jest.mock('../src/platform/keyValueStorage', () => {
  const keyValueStorage: KeyValueStorage = {
    keys: () => [...mockValues.keys()],
    get: (key) => mockValues.get(key),
    set: (key, text) => mockValues.set(key, text),
    remove: (key) => mockValues.delete(key),
    clear: () => mockValues.clear(),
  };
  return { keyValueStorage };
});

jest.mock('../src/platform/secureStorage', () => {
  const secureStorage: SecureStorage = {
    get: (name) => mockSecrets.get(name),
    set: (name, secret) => mockSecrets.set(name, secret),
    remove: (name) => mockSecrets.delete(name),
    clear: () => mockSecrets.clear(),
  };
  return { secureStorage };
});

jest.mock('../src/platform/random', () => ({
  randomBytes: (count: number) => jest.requireActual('node:crypto').randomBytes(count),
}));

jest.mock('../src/platform/deviceInfo', () => {
  const deviceInfo: DeviceInfo = {
    uniqueId: () => 'test-device',
    manufacturer: async () => 'Maker',
    name: async () => 'Test phone',
    userAgent: async () => 'Test agent',
    isEmulator: async () => false,
    systemName: () => 'Android',
    systemVersion: () => '14',
    model: () => 'Model',
    brand: () => 'Brand',
    hardwareId: () => 'hardware',
    isTablet: () => false,
    diskSpace: async () => ({ total: 64 * 2 ** 30, free: 32 * 2 ** 30 }),
    bundleId: () => 'com.example.rewards',
    appName: () => 'Rewards',
    version: () => '3.45.1',
    buildNumber: () => '1',
  };
  return { deviceInfo };
});

jest.mock('../src/platform/deviceManager', () => {
  const DeviceManagerAndroid: DeviceManagerAndroid = {
    repairDeviceUuid: (callback) => callback('test-device'),
    getMemoryInfo: (callback) => callback({ total: 8 * 2 ** 30, available: 4 * 2 ** 30 }),
  };
  return { DeviceManagerAndroid };
});

// These need native modules, which don't exist in tests.
jest.mock('../src/platform/phoneModule', () => ({ phoneModule: null }));
jest.mock('../src/platform/reloadApp', () => ({ async reloadApp() {} }));

jest.mock('../src/platform/localization', () => {
  const localization: Localization = {
    locales: () => [{ languageTag: 'en-US' }, { languageTag: 'es-US' }],
    currencies: () => ['USD'],
    country: () => 'US',
    timeZone: () => 'America/New_York',
    hasAutomaticDate: () => true,
    hasAutomaticTimeZone: () => true,
    onChange: () => () => {},
  };
  return { localization };
});

jest.mock('../src/platform/connectivity', () => {
  const connectivity: Connectivity = {
    state: async () => ({ type: 'wifi' }),
    onChange: () => {},
  };
  return { connectivity };
});

jest.mock('../src/platform/location', () => {
  const location: LocationFacility = {
    permission: async () => ({ fine: 'denied', coarse: 'denied' }),
    requestPermission: async () => ({ fine: 'denied', coarse: 'denied' }),
    backgroundPermission: async () => 'denied',
    requestBackgroundPermission: async () => 'denied',
    accuracy: async () => 'unavailable',
    requestFullAccuracy: async () => 'unavailable',
    position: async () => {
      throw new Error('The phone found no position');
    },
  };
  return { location };
});

jest.mock('../src/platform/advertisingId', () => {
  const advertisingId: AdvertisingId = {
    refresh: async () => ({ advertisingId: 'test-advertising-id', trackingEnabled: true }),
    permission: async () => 'unavailable',
    requestPermission: async () => 'unavailable',
  };
  return { advertisingId };
});

jest.mock('../src/platform/appAvailability', () => {
  const AppAvailability: AppAvailability = {
    checkInstalled: (_app, _onInstalled, onMissing) => onMissing(),
    checkInstalledByOpening: (_app, _onInstalled, onMissing) => onMissing(),
    launchApp: (_app, _onSuccess, onFailure) => onFailure(new Error('The app is not installed')),
    listApps: (callback) => callback([]),
  };
  return { AppAvailability };
});

jest.mock('../src/platform/links', () => {
  const links: Links = {
    canOpen: async () => true,
    open: async () => {},
    initial: async () => null,
    onOpened: () => () => {},
  };
  return { links };
});

jest.mock('../src/platform/redirects', () => {
  const redirects: Redirects = {
    async load() {
      throw new Error('No response');
    },
  };
  return { redirects };
});

// Alerts are added to `alertQueue`, where tests can read and press them.
jest.mock('../src/platform/alert', () => jest.requireActual('../src/platform/alert.web'));

jest.mock('../src/platform/intents', () => {
  const intents: Intents = { start() {}, openAppSettings() {} };
  return { intents };
});

jest.mock('../src/platform/appState', () => {
  const appState: AppStateFacility = { current: () => 'active', onChange: () => () => {} };
  return { appState };
});

jest.mock('../src/platform/notifications', () => {
  const notifications: LocalNotifications = {
    createChannel: async () => {},
    show: async () => {},
    onPress: () => () => {},
    takePressed: () => null,
    cancel: async () => {},
    cancelAll: async () => {},
    setIconBadge() {},
    // With any other result, the app would start with the permission request.
    permission: async () => 'blocked',
    requestPermission: async () => 'blocked',
  };
  return { notifications };
});

jest.mock('../src/platform/notificationWatch', () => ({ watchNotifications: () => () => {} }));

jest.mock('../src/platform/pushMessages', () => {
  const pushMessages: PushMessages = {
    onMessage() {},
    token: async () => 'test-token',
    onToken() {},
  };
  return { pushMessages };
});

// The servers send no events.
jest.mock('../src/platform/realtime', () => {
  const realtime: Realtime = {
    connect: () => ({ subscribe: () => ({ bind() {} }), unsubscribe() {}, disconnect() {} }),
  };
  return { realtime };
});

// There are no saved files, and downloads fail.
jest.mock('../src/platform/savedFiles', () => {
  const savedFiles: SavedFiles = {
    find: () => undefined,
    async save() {
      throw new Error('No response');
    },
    remove() {},
  };
  return { savedFiles };
});

// A video is an empty view. Tests call its handlers.
jest.mock('../src/platform/video', () => ({ Video: 'Video' }));

// A web page is an empty view with the address or the HTML as props.
jest.mock('../src/platform/webPage', () => ({ WebPage: 'WebPage', canBeRefused: false }));
