/*
 * Follows the notification step of the setup through several runs of the app. Each restart builds
 * fresh services, lets two variables stand for the phone's permission and the member's answer,
 * fires App.init and then sets the member. What a new run still knows must therefore come from the
 * store or the phone. The tests read the two flags of Push and the names of the tracked events.
 */
import { answered, type Services, startServices } from '../../../test/services';
import type { Permission } from '../../platform/permission';

const member = { id: 1, player_id: 11, guid: 'anna', features: [] };

let Lib: Services['Lib'];
let Trigger: Services['Trigger'];
let track: jest.SpyInstance;
/** The permission that the phone reports. */
let permission: Permission;
/** The member's choice in the phone's prompt. */
let answer: Permission;

async function restart() {
  ({ Lib, Trigger } = startServices());
  const { notifications } =
    require('../../platform/notifications') as typeof import('../../platform/notifications');
  // The variable is read at each call, so a test can change the permission in the middle of a run.
  jest.spyOn(notifications, 'permission').mockImplementation(async () => permission);
  jest.spyOn(notifications, 'requestPermission').mockImplementation(async () => {
    permission = answer;
    return permission;
  });
  track = jest.spyOn(Lib.Event, 'track').mockReturnValue();
  // Reading the property loads the module, which adds its listeners. This must happen before
  // App.init, or the first check would be missed.
  Lib.Push;
  Trigger.fire('App.init');
  Lib.Member.set({ ...member });
  await answered();
}

const state = () => {
  const { eligibleToRequest, deniedPermissions } = Lib.Push;
  return { isOffered: eligibleToRequest, isDenied: deniedPermissions };
};
const changes = () => track.mock.calls.flat().filter((name) => /^push_permission_/.test(name));

beforeEach(() => {
  jest.useFakeTimers();
  permission = 'denied';
});

test.each<[string, Permission, object, object]>([
  [
    'allowed',
    'granted',
    { isOffered: false, isDenied: false },
    { isOffered: false, isDenied: false },
  ],
  // On Android, the permission could be requested a second time.
  [
    'refused once',
    'denied',
    { isOffered: false, isDenied: true },
    { isOffered: false, isDenied: false },
  ],
  [
    'blocked',
    'blocked',
    { isOffered: false, isDenied: true },
    { isOffered: false, isDenied: true },
  ],
])(
  "the setup doesn't offer notifications again once they are %s",
  async (_case, said, now, later) => {
    await restart();
    expect(state()).toEqual({ isOffered: true, isDenied: false });
    answer = said;
    expect(await Lib.Push.ask()).toBe(said === 'granted');
    expect(state()).toEqual(now);
    await restart();
    // After "refused once" the phone would still prompt, so only the stored skip keeps isOffered
    // false. After "blocked", reading the permission for the new member sets isDenied again.
    expect(state()).toEqual(later);
  },
);

test('after a skip, no member of this phone is asked again', async () => {
  await restart();
  Lib.Push.skip();
  // The permission is still "denied" here, so the step stays hidden only if the skip outlives the
  // emptying of the store.
  require('../../account/emptyStore').emptyStore();
  await restart();
  expect(state().isOffered).toBe(false);
});

test("a change in the phone's settings is tracked once", async () => {
  permission = 'granted';
  await restart();
  expect(changes()).toEqual(['push_permission_enabled']);
  permission = 'blocked';
  // The first return stores "disabled" and tracks it. The second finds the same status in the
  // store and tracks nothing.
  for (let returns = 0; returns < 2; returns++) {
    Trigger.fire('App.resume');
    await answered();
  }
  expect(changes()).toEqual(['push_permission_enabled', 'push_permission_disabled']);
});
