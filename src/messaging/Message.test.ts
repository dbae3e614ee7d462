import { servers } from '../../test/servers';
import { answered, replaceServices, type Services, startServices } from '../../test/services';
import type { MessageRecord } from './MessageModel';

const inbox = 'GET /messages.json';
const settled = { id: 1, player_id: 11, guid: 'anna', features: [] };

let Lib: Services['Lib'];
let Trigger: Services['Trigger'];
let handles: Services['handles'];
let stack: { name: string; params?: Record<string, unknown> }[];
let isModalOpen: boolean;

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-22T12:00:00Z') });
  ({ Lib, Trigger, handles } = startServices());
  stack = [{ name: 'tabs' }];
  isModalOpen = false;
  replaceServices({
    Router: {
      ready: () => stack.length > 0,
      getNavStack: () => stack,
      getCurrentRoute: () => 'tabs',
      push: (name: string, params?: Record<string, unknown>) => stack.push({ name, params }),
      follow: jest.fn(),
      closeOverTake: jest.fn(),
    },
    Modals: {
      alert: jest.fn(),
      closeAll: jest.fn(),
      component: jest.fn(),
      visible: () => isModalOpen,
    },
    Reward: { grant: jest.fn() },
  });
  Lib.Member.set({ ...settled });
  Lib.Message;
});

const opened = () => stack.slice(1).map(({ params }) => params?.id);
const cards = () => jest.mocked(Lib.Modals.component).mock.calls.length;
const wait = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

describe('a new message', () => {
  it('opens once, even if another one arrives right after it', async () => {
    for (const id of [1, 2, 1]) Lib.Message.onPushReceived({ id });
    expect(opened()).toEqual([1]);
    await wait(100);
    expect(opened()).toEqual([1, 2]);
  });

  it('is ignored without an id, and stays in the inbox during the setup', () => {
    Lib.Message.onPushReceived({ errors: ['no such template'] });
    stack = [];
    Lib.Message.onPushReceived({ id: 1, view_points: 50 });
    expect(stack).toEqual([]);
    expect(Lib.Reward.grant).not.toHaveBeenCalled();
  });

  it('waits for open modals to close if it is a cheer', async () => {
    isModalOpen = true;
    Lib.Message.onPushReceived({ id: 1, name: 'Cheers' });
    await wait(1000);
    expect(Lib.Modals.component).not.toHaveBeenCalled();
    isModalOpen = false;
    await wait(500);
    expect(Lib.Modals.component).toHaveBeenCalledTimes(1);
    expect(opened()).toEqual([]);
  });
});

const unread = { viewed_at: null };

test('messages that arrive in the background open after the return', async () => {
  handles.app_state = 'paused';
  const news = [
    { id: 1, name: 'Cheers', ...unread },
    { id: 2, ...unread },
  ];
  for (const message of news) {
    Lib.Message.onPushReceived(message);
    await wait(100);
  }
  expect([opened(), cards()]).toEqual([[], 0]);

  handles.app_state = 'resumed';
  servers.answer(inbox, { messages: news.toReversed() });
  Trigger.fire('App.resume');
  await answered();
  expect(opened()).toEqual([2]);
});

test.each<[string, MessageRecord[], string | null, number[]]>([
  [
    'the newest message',
    [
      { id: 1, ...unread },
      { id: 2, ...unread },
    ],
    null,
    [1],
  ],
  [
    'nothing if the newest message was read',
    [
      { id: 1, viewed_at: '2026-03-22' },
      { id: 2, ...unread },
    ],
    null,
    [],
  ],
  ['nothing if the newest message has no viewed_at', [{ id: 1 }], null, []],
  [
    'the message of the pressed notification',
    [
      { id: 1, ...unread },
      { id: 2, push_message: 'Final score', ...unread },
    ],
    'Final score',
    [2],
  ],
])('a start opens %s', async (_case, messages, pressed, expected) => {
  const { notifications } =
    require('../platform/notifications') as typeof import('../platform/notifications');
  jest.spyOn(notifications, 'takePressed').mockReturnValueOnce(pressed);
  servers.answer(inbox, { messages: [null, ...messages], badge: 1 });
  Trigger.fire('Home.mounted');
  Trigger.fire('App.resume');
  await answered();
  expect(opened()).toEqual(expected);
});

test('a pressed notification opens its message once the inbox has loaded', async () => {
  const { notifications } =
    require('../platform/notifications') as typeof import('../platform/notifications');
  jest.spyOn(notifications, 'takePressed').mockReturnValueOnce('Final score');
  servers.answer(inbox, { error: 'Later' });
  Trigger.fire('Home.mounted');
  await answered();
  servers.answer(inbox, {
    messages: [
      { id: 1, ...unread },
      { id: 2, push_message: 'Final score', ...unread },
    ],
  });
  await wait(5000);
  expect(opened()).toEqual([2]);
});

test.each<[string, (card: MessageRecord) => void]>([
  ['a message and a bonus', ({ id }) => Lib.Message.presentBonus({ id: 3, message: { id } })],
  ['a cheer and a message', ({ id }) => Lib.Message.onPushReceived({ id, name: 'Cheers' })],
])('the same news opens only once, as %s', async (_case, showCard) => {
  const message = { id: 1, bonus_id: 3, ...unread };
  servers.answer(inbox, { messages: [message] });
  showCard(message);
  Trigger.fire('App.resume');
  await answered();
  expect([opened(), cards()]).toEqual([[], 1]);

  const other = { id: 2, bonus_id: 4 };
  Lib.Message.onPushReceived(other);
  await wait(100);
  Lib.Message.presentBonus({ id: 4, message: other });
  expect([opened(), cards()]).toEqual([[2], 1]);
});

test.each([
  ['has', [{ id: 5, name: 'Gift', created_at: '2026-03-22T12:00:01Z' }], 1],
  ['has not', [], 2],
])(
  'after a lost response, the app checks whether the server has made the message: it %s',
  async (...given) => {
    const [, made, asked] = given;
    const ask = () => Lib.Message.once('gift', { name: 'Gift' });
    ask();
    ask();
    await answered();
    servers.answer('GET /messages/where.json', made);
    servers.answer('POST /messages.json', { errors: ['no such template'] }, 422);
    await wait(60_000);
    ask();
    await wait(60_000);
    expect(servers.received('POST /messages.json')).toHaveLength(asked);
  },
);

test.each([
  ['has come', [{ id: 5, name: 'Reminder', created_at: '2026-03-22T12:00:01Z' }], 1],
  ['has not come', [], 2],
])(
  'after a lost response, a reminder is only requested again if it is overdue: it %s',
  async (...given) => {
    const [, sent, requests] = given;
    const send_at = '2026-03-23T07:00:00Z';
    // The server doesn't list scheduled messages.
    servers.answer('GET /messages/where.json', []);
    Lib.Message.once('reminder', { name: 'Reminder', send_at });
    await wait(12 * 3_600_000);
    expect(servers.received('POST /messages.json')).toHaveLength(1);

    servers.answer('GET /messages/where.json', sent);
    servers.answer('POST /messages.json', { id: 6, name: 'Reminder' });
    await wait(12 * 3_600_000);
    const received = servers.received('POST /messages.json').map((call) => call.params.send_at);
    expect(received).toEqual([send_at, undefined].slice(0, requests));
  },
);

test('a reminder that was requested without a connection is requested again once there is one', async () => {
  const send_at = '2026-03-23T07:00:00Z';
  Lib.Network.info = { type: 'none' };
  Lib.Message.once('reminder', { name: 'Reminder', send_at });
  await answered();
  Lib.Network.info = { type: 'wifi' };
  servers.answer('POST /messages.json', null);
  Trigger.fire('Connection.aquired');
  await wait(12 * 3_600_000);
  expect(servers.received('POST /messages.json').map((call) => call.params.send_at)).toEqual([
    send_at,
    send_at,
  ]);
});

test("a seen message stays seen after a restart, even if the server doesn't know of it yet", async () => {
  const message = { id: 1, ...unread };
  servers.answer(inbox, { messages: [message] });
  Lib.Message.track_view(1);
  await answered();
  jest.clearAllTimers();
  ({ Lib, Trigger } = startServices());
  Lib.Member.set({ ...settled });
  expect((await Lib.Message.index())?.[0]?.viewed_at).toBeTruthy();
  servers.answer('GET /messages/1/viewed.json', { badge: 0 });
  Trigger.fire('Member.loaded');
  await wait(60_000);
  expect(servers.received('GET /messages/1/viewed.json')).toHaveLength(2);
});

test('a message below other screens opens again only on request', () => {
  const message = { id: 1 };
  Lib.Message.launch(message);
  stack.push({ name: 'messages' });
  Lib.Message.launch(message);
  expect(stack).toHaveLength(3);
  Lib.Message.launch(message, true);
  Lib.Message.launch(message, true);
  expect(stack).toHaveLength(4);
});

test('opening a message pays once', () => {
  const message = { id: 1, title: 'Hello', view_points: 50 };
  Lib.Message.launch(message);
  stack.pop();
  Lib.Message.launch(message, true);
  expect(opened()).toEqual([1]);
  expect(Lib.Reward.grant).toHaveBeenCalledTimes(1);
});

describe('the action of a message', () => {
  const message = {
    id: 1,
    goto: 'points',
    complete_on_call_to_action: true,
    call_to_action_points: 150,
  };

  it("runs once, even after more presses and the server's report", () => {
    Lib.Message.launch(message);
    expect(Lib.Message.fireCTA(message)).toBe(true);
    Lib.Message.onServerComplete(message);
    expect(Lib.Modals.closeAll).not.toHaveBeenCalled();

    expect(Lib.Message.fireCTA(message)).toBe(false);
    expect(Lib.Modals.closeAll).toHaveBeenCalledTimes(1);
    expect(Lib.Router.follow).toHaveBeenCalledTimes(1);
    expect(Lib.Reward.grant).toHaveBeenCalledTimes(1);
    expect(servers.received('PUT /messages/1.json')).toHaveLength(1);
  });

  it('opens its target at each press, but pays once', async () => {
    const tip = { id: 3, next_message: 'Second Tip' };
    const next = { id: 4, name: 'Second Tip' };
    servers.answer('POST /messages.json', next);
    servers.answer('GET /messages/where.json', [next]);
    for (const _press of [1, 2]) {
      Lib.Message.follow(message);
      Lib.Message.follow(tip);
      await answered();
      expect(opened()).toEqual([4]);
      stack.pop();
    }
    expect(Lib.Router.follow).toHaveBeenCalledTimes(2);
    expect(Lib.Reward.grant).toHaveBeenCalledTimes(1);
    expect(servers.received('POST /messages.json')).toHaveLength(1);
  });

  it('runs by itself when the server completes the open message', () => {
    Lib.Message.launch(message);
    Lib.Message.onServerComplete({ ...message, id: 2 });
    stack.push({ name: 'redemption/flow' });
    Lib.Message.onServerComplete(message);
    expect(Lib.Router.follow).not.toHaveBeenCalled();
    stack.pop();
    Lib.Message.onServerComplete(message);
    expect(Lib.Router.follow).toHaveBeenCalledWith('points', { source: 'message' });
  });

  it('opens the next message instead of a route', async () => {
    // After a failure, the member can press the button again.
    for (const answer of [{ error: 'Later' }, { id: 2, name: 'Second Tip' }]) {
      servers.answer('POST /messages.json', answer);
      expect(Lib.Message.fireCTA({ ...message, next_message: 'Second Tip' })).toBe(true);
      await answered();
      expect(Lib.Modals.alert).toHaveBeenCalledTimes(1);
    }
    expect(opened()).toEqual([2]);
    expect(Lib.Router.follow).not.toHaveBeenCalled();
  });
});

test('an inbox that arrives after an account switch is dropped', async () => {
  servers.answer(inbox, { messages: [{ id: 1 }] });
  const loading = Lib.Message.index();
  Lib.Member.set({ ...settled, id: 2 });
  expect(await loading).toBeUndefined();
});

test.each([
  ['an error status', { messages: [{ id: 1 }] }, 500],
  ['an error in its place', { error: 'Later' }, 200],
  ['a text instead of a list', { messages: 'none' }, 200],
])('the inbox returns undefined after %s', async (_case, body, status) => {
  servers.answer(inbox, body, status);
  expect(await Lib.Message.index()).toBeUndefined();
});
