import { replaceServices, type Services, startServices } from '../../test/services';

const anna = { id: 1, player_id: 11, guid: 'anna', features: [] };
const ben = { id: 2, player_id: 12, guid: 'ben', features: [] };

interface Connection {
  isOpen: boolean;
  channels: Map<string, Map<string, (data: unknown) => void>>;
}

let Lib: Services['Lib'];
let Trigger: Services['Trigger'];
let connections: Connection[];
let isOnboarding: boolean;

beforeEach(() => {
  jest.useFakeTimers();
  ({ Lib, Trigger } = startServices({ realtime_url: 'http://servers.example/realtime' }));
  connections = [];
  isOnboarding = false;
  const { realtime } = require('../platform/realtime') as typeof import('../platform/realtime');
  jest.spyOn(realtime, 'connect').mockImplementation(connect);
  jest.spyOn(Lib.Member, 'isOnboarding').mockImplementation(() => isOnboarding);
  replaceServices({ Reward: { onServerCreated: jest.fn() } });
  Lib.Pusher;
  Lib.Member.set({ ...anna });
});

function connect() {
  const connection: Connection = { isOpen: true, channels: new Map() };
  connections.push(connection);
  return {
    subscribe(name: string) {
      const listeners = new Map<string, (data: unknown) => void>();
      connection.channels.set(name, listeners);
      return {
        bind: (event: string, listener: (data: unknown) => void) => listeners.set(event, listener),
      };
    },
    unsubscribe: (name: string) => connection.channels.delete(name),
    disconnect() {
      connection.isOpen = false;
    },
  };
}

/** The subscribed channels of each open connection. */
const heard = () =>
  connections.filter(({ isOpen }) => isOpen).map(({ channels }) => [...channels.keys()]);
const tell = (channel: string, event: string, data: object) =>
  connections.at(-1)?.channels.get(channel)?.get(event)?.(data);
const connected = () => tell('anna', 'pusher:subscription_succeeded', {});

test('subscribes to the current member, and to the phone once its advertising ID is known', async () => {
  expect(heard()).toEqual([['anna', 'player-11']]);
  await Lib.AdTracking.refresh();
  expect(heard()).toEqual([['anna', 'player-11', 'test-advertising-id']]);
  Lib.Member.set({ ...ben });
  expect(heard()).toEqual([['test-advertising-id', 'ben', 'player-12']]);
});

test('there is one connection in the foreground and none in the background', () => {
  Trigger.fire('App.pause');
  Lib.Member.set({ ...anna, points: 5 });
  expect(heard()).toEqual([]);
  Trigger.fire('App.resume');
  Trigger.fire('App.resume');
  expect(heard()).toEqual([['anna', 'player-11']]);
});

test('after each connection the member is loaded again, and a missed message opens', () => {
  const load = jest.spyOn(Lib.Member, 'load').mockResolvedValue(null);
  const openMessage = jest.spyOn(Lib.Message, 'init').mockResolvedValue();
  const loads = () => load.mock.calls.length;
  const wait = () => jest.advanceTimersByTime(10_000);
  connected();
  expect(loads()).toBe(1);
  connected();
  wait();
  expect(loads()).toBe(2);
  expect(openMessage).toHaveBeenCalledTimes(2);

  connected();
  Trigger.fire('App.pause');
  Trigger.fire('App.resume');
  connected();
  expect(loads()).toBe(3);
  wait();
  expect(loads()).toBe(3);
  // The member is also loaded when the connection fails.
  Trigger.fire('App.resume');
  wait();
  expect(loads()).toBe(4);
});

test('right after a start, no missed message covers that of the pressed notification', () => {
  const openMessage = jest.spyOn(Lib.Message, 'init').mockResolvedValue();
  jest.spyOn(Lib.Router, 'showsAnnouncement').mockReturnValue(true);
  connected();
  expect(openMessage).not.toHaveBeenCalled();
});

test('a server that keeps dropping connections causes one load every half a minute', () => {
  jest.spyOn(Math, 'random').mockReturnValue(0);
  const load = jest.spyOn(Lib.Member, 'load').mockResolvedValue(null);
  for (let second = 0; second < 65; second++) {
    connected();
    jest.advanceTimersByTime(1000);
  }
  expect(load).toHaveBeenCalledTimes(4);

  // A return to the app doesn't wait.
  Trigger.fire('App.pause');
  Trigger.fire('App.resume');
  connected();
  expect(load).toHaveBeenCalledTimes(5);
});

test('a return to the app during the sign-in loads no member', () => {
  const load = jest.spyOn(Lib.Member, 'load').mockResolvedValue(null);
  Lib.Member.makeAnonymous();
  Trigger.fire('App.resume');
  jest.runOnlyPendingTimers();
  expect(load).not.toHaveBeenCalled();
});

test('a new member stays connected in the background, also after an earlier pause', () => {
  isOnboarding = true;
  Trigger.fire('App.pause');
  Trigger.fire('App.resume');
  expect(connections).toHaveLength(1);

  isOnboarding = false;
  Trigger.fire('App.pause');
  isOnboarding = true;
  Trigger.fire('App.resume');
  expect(heard()).toHaveLength(1);
});

test('an event on two channels counts once, and a second event counts again', async () => {
  await Lib.AdTracking.refresh();
  const phone = 'test-advertising-id';
  const news = { balance: 100, daily_points: 100 };
  const counted = () => jest.mocked(Lib.Reward.onServerCreated).mock.calls.length;
  tell('anna', 'reward', news);
  tell(phone, 'reward', news);
  expect(counted()).toBe(1);
  tell('anna', 'reward', news);
  tell(phone, 'reward', news);
  expect(counted()).toBe(2);
  Lib.Member.makeAnonymous();
  tell('anna', 'reward', { balance: 200 });
  expect(counted()).toBe(2);
});

test('events of a former member of this phone are dropped', async () => {
  await Lib.AdTracking.refresh();
  const load = jest.spyOn(Lib.Member, 'load').mockResolvedValue(null);
  replaceServices({ Message: { onPushReceived: jest.fn() } });
  for (const player_id of [12, 11]) {
    tell('test-advertising-id', 'message', { id: player_id, player_id });
  }
  expect(jest.mocked(Lib.Message.onPushReceived).mock.calls).toEqual([[{ id: 11, player_id: 11 }]]);
  // A balance doesn't name its owner.
  tell('test-advertising-id', 'reward', { balance: 5, daily_points: 5 });
  expect(Lib.Reward.onServerCreated).not.toHaveBeenCalled();
  expect(load).toHaveBeenCalledTimes(1);
});

test('a broken event is reported, and the next one still counts', () => {
  const { crashReports } =
    require('../platform/crashReports') as typeof import('../platform/crashReports');
  const report = jest.spyOn(crashReports, 'report').mockReturnValue();
  const onPushReceived = jest.fn(() => {
    throw new Error('broken');
  });
  replaceServices({ Message: { onPushReceived } });
  tell('anna', 'message', { id: 1, steps: [null, { id: 2 }] });
  tell('anna', 'message', { id: 3 });
  expect(onPushReceived.mock.calls).toEqual([[{ id: 1, steps: [{ id: 2 }] }], [{ id: 3 }]]);
  expect(report).toHaveBeenCalledTimes(2);
});
