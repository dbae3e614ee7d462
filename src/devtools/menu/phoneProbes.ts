/*
 * Supplies menu rows that show what the phone and the app report about ad tracking, badges, the
 * sign-in token, permissions, the network, ratings and app usage, and rows that change such states
 * or set off crash reports. The reported values are read on a press and go as text into an alert,
 * or into a fork whose choices act on them. That text is a snapshot: after a choice has changed
 * something, the row has to be pressed again to show it, unless the choice opens an alert of its
 * own. The permission rows share offerRequest, and the usage queries end in showUsage.
 */
import { verifyAccount } from '../../account/verifyAccount';
import { Debug } from '../../lib/Debug';
import { Lib } from '../../lib/Lib';
import { type PermissionKind, PermissionsHelper } from '../../lib/phone/PermissionsHelper';
import { Store } from '../../lib/Store';
import { crashReports } from '../../platform/crashReports';
import { type AppUsage, usageStats } from '../../platform/usageStats';
import type { MenuItem } from './MenuSection';

export const adTrackingItem: MenuItem = {
  title: 'AdTracking Info',
  onPress: () =>
    Lib.Modals.fork('AdTracking Info', adTrackingText(), [
      {
        title: 'Refresh',
        // The refresh has to finish before adTrackingText() runs again, or the alert would repeat
        // the old values.
        async callback() {
          await Lib.AdTracking.refresh();
          Lib.Modals.alert(adTrackingText(), 'AdTracking Info');
        },
      },
    ]),
};

export const badgesItem: MenuItem = {
  title: 'Badges',
  onPress() {
    const { Badges, Modals, Router } = Lib;
    const removeAll = () => {
      Badges.removeAll();
      Router.goHome();
    };
    Modals.fork('Badges', 'Toggle Badges', [
      ...rooms.map(([title, room]) => ({ title, callback: () => toggleBadge(room) })),
      { title: 'Set All', callback: Badges.setAll },
      { title: 'Remove All', callback: removeAll },
    ]);
  },
};

export const tokenItem: MenuItem = {
  title: 'Authentication (JWT)',
  onPress() {
    const { JWT, Modals } = Lib;
    // Only the length of the token is shown: a token of 812 characters gives "812 characters".
    const held = JWT.val ? `${JWT.val.length} characters` : 'none';
    // This word reaches the text only if a token is held; without one, the type reads "none".
    const confirmed = JWT.isAuthorized() ? 'confirmed' : 'basic';
    const lines = [
      `token: ${held}`,
      ` tokenType: ${JWT.val ? confirmed : 'none'}`,
      ` authorized: ${JWT.isAuthorized()}`,
    ];
    Modals.fork('JWT Info', lines.join('\n'), [
      { title: 'Reverify', callback: reverify },
      { title: 'Remove', callback: () => JWT.remove() },
    ]);
  },
};

/**
 * Gives four rows on either platform. iOS gets app tracking, location, precise location and push;
 * Android gets location, background location, push and usage access. As a function, it asks for
 * the platform when the menu is built and not on import.
 */
export const permissionItems = (): MenuItem[] => {
  const isIOS = Lib.Build.isIOS();
  return [
    ...(isIOS
      ? [permission('App Tracking (iOS 14+)', 'App Tracking', 'app_tracking_transparency')]
      : []),
    permission('Location', 'Location', 'location'),
    isIOS
      ? { title: 'Precise Location (iOS 14+)', onPress: showAccuracy }
      : permission('Background Location (Android)', 'Background Location', 'background_location'),
    { title: 'Push Notifications', onPress: showPushPermission },
    ...(isIOS ? [] : [{ title: 'Usage Access (Android)', onPress: showUsageAccess }]),
  ];
};

export const networkItems: MenuItem[] = [
  {
    title: 'Network Info',
    onPress: () =>
      Lib.Network.checkConnection((state) =>
        Lib.Modals.alert(JSON.stringify(state), 'Network Info'),
      ),
  },
  {
    title: 'Connected to Whitelisted IP',
    // The check of the address runs inside the callback, so it is made only after the address has
    // come.
    onPress: () =>
      Lib.Network.getPublicIPAddress((address) =>
        Lib.Modals.alert(
          `${address} - ${Lib.Network.connectedToWhitelistedIP()}`,
          'Connected to Whitelisted IP',
        ),
      ),
  },
];

export const ratingItems: MenuItem[] = [
  {
    title: 'Device Compatible?',
    onPress: () => Lib.Modals.alert(String(Lib.Rating.isDeviceCompatible()), 'Device Compatible?'),
  },
  {
    title: 'Throttle Locked?',
    onPress: () => Lib.Modals.alert(String(Lib.Rating.isThrottleLocked()), 'Throttle Locked?'),
  },
  {
    title: 'Set Short Request Grace Period',
    // This row changes the setting and then shows what the setter returns, so it is more than a
    // query.
    onPress: () =>
      Lib.Modals.alert(String(Lib.Rating.setRequestGracePeriod(new Date(), 1)), 'Available At'),
  },
  { title: 'Request In-App Review', onPress: () => Lib.Rating.requestInAppReview(true) },
];

/**
 * Shared by the three queries below, so that their answers concern the same package and can be
 * compared.
 */
const probedApp = ['com.facebook.katana'];

export const usageItems: MenuItem[] = [
  {
    title: 'Get Filtered Events',
    onPress: () => showUsage('Usage events', usageStats.events(1, probedApp)),
  },
  {
    title: 'Get Filtered Usage Stats',
    onPress: () => showUsage('Usage stats', usageStats.usage(1, probedApp)),
  },
  {
    title: 'Get Aggregated Usage Stats',
    onPress: () => showUsage('Usage aggregated', usageStats.usage(1, probedApp).then(sumUp)),
  },
  { title: 'Grant Permission', onPress: usageStats.grantPermission },
];

export const crashItems: MenuItem[] = [
  { title: 'Crash App', onPress: crashReports.crash },
  { title: 'Crashlytics Log', onPress: () => crashReports.log('Test Log!') },
  {
    title: 'Crashlytics Report Error',
    onPress: () => crashReports.report(new Error('Test Error')),
  },
];

function adTrackingText() {
  const { _adId, _canTrack, _ready, _initialized, _transparency_status, _developer_ad_id } =
    Lib.AdTracking;
  return [
    `       _adId: ${_adId}`,
    `  _canTrack: ${_canTrack}`,
    `      _ready: ${_ready}`,
    `_initialized: ${_initialized}`,
    `_transparency_status: ${_transparency_status}`,
    `_developer_ad_id: ${_developer_ad_id}`,
  ].join('\n');
}

type Room = keyof typeof Lib.Badges.types;

const rooms: [title: string, room: Room][] = [
  ['Home Room', 'home'],
  ['Game Room', 'game'],
  ['Rewards Room', 'rewards'],
  ['Team Room', 'team'],
  ['Trophy Room', 'trophy'],
  ['Profile Room', 'profile'],
];

/** Toggles the badge of a room. A badge disappears once its room is shown, so this opens another room. */
function toggleBadge(room: Room) {
  const { Badges, Router } = Lib;
  // The type Room comes from the keys of Badges.types, so a room without a badge key does not
  // compile.
  const key = Badges.types[room];
  const mark = room === 'profile' ? 3 : '';
  // The comparison is with undefined, so any stored mark, even a falsy one, counts as a badge and
  // gets cleared with null.
  Badges.set(key, Badges.get(key) === undefined ? mark : null);
  // Going home would show the very room whose badge was just set, so the home badge needs the way
  // back instead.
  if (room === 'home') Router.back();
  else Router.goHome();
}

/**
 * Without a verified phone number, the early return shows the alert and verifyAccount() does not
 * run.
 */
function reverify() {
  if (Lib.Member.current.phone_verification_status !== 'verified') {
    const text = 'Can only reverify accounts which have a verified phone number first.';
    return Lib.Modals.alert(text, 'Phone Number Required');
  }
  verifyAccount();
}

const offerRequest = (text: string, request: () => void) =>
  Lib.Modals.fork('Permissions', text, [{ title: 'Request', callback: request }]);

/**
 * Checks first and offers the request together with the result. The kind serves both calls, while
 * the name is only for display.
 */
const permission = (title: string, name: string, kind: PermissionKind): MenuItem => ({
  title,
  onPress: () =>
    PermissionsHelper.checkPermission(kind, (result) =>
      offerRequest(`${name}: ${result}`, () => PermissionsHelper.requestPermission(kind)),
    ),
});

const showAccuracy = () =>
  PermissionsHelper.checkLocationAccuracy((accuracy) =>
    offerRequest(`Location Accuracy: ${accuracy}`, () =>
      PermissionsHelper.requestLocationAccuracy(() => {}),
    ),
  );

function showPushPermission() {
  const token = Store.get('push_permission_token', '') || null;
  // Here ?? keeps a stored false, which || would turn into null, so that "no" and "not known" stay
  // apart. The token above uses || because an empty one should read as null.
  const status = Store.get('push_permission_status', Boolean) ?? null;
  offerRequest(`Push Status: ${status}\nPush Token: ${token}`, async () => {
    const isAllowed = await Lib.Push.ask();
    Lib.Modals.alert(JSON.stringify(isAllowed), 'Push Permissions Response');
  });
}

async function showUsageAccess() {
  // The answer is negative: true means that the permission is still missing, hence "disabled".
  const isMissing = await Lib.AppUsage.needPermission();
  offerRequest(`Usage Access: ${isMissing ? 'disabled' : 'enabled'}`, Lib.AppUsage.grantPermission);
}

async function showUsage(label: string, asking: Promise<unknown>) {
  // A failed query becomes undefined and ends here without an alert. An empty list is an answer
  // and is shown as [].
  const answer = await asking.catch(() => undefined);
  if (answer === undefined) return;
  Debug.log('dev_tools', label, answer);
  Lib.Modals.alert(JSON.stringify(answer));
}

/**
 * Adds up the foreground time per package: entries of 10 and 7 for one package and 5 for another
 * give 17 and 5. Without entries, the result is an empty object.
 */
function sumUp(entries: readonly AppUsage[]) {
  const sums: Record<string, number> = {};
  for (const { packageName, totalTimeInForeground } of entries) {
    sums[packageName] = (sums[packageName] ?? 0) + totalTimeInForeground;
  }
  return sums;
}
