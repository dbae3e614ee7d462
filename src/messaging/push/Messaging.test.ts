import { answered, type Services, startServices } from '../../../test/services';
import type { PushMessage } from '../../platform/pushMessages';

const anna = { id: 1, player_id: 11, guid: 'anna', features: [] };

let Lib: Services['Lib'];
let track: jest.SpyInstance;
let show: jest.SpyInstance;
let cancel: jest.SpyInstance;
let state: string;

function restart() {
  ({ Lib } = startServices());
  const { appState } =
    require('../../platform/appState') as typeof import('../../platform/appState');
  const { notifications } =
    require('../../platform/notifications') as typeof import('../../platform/notifications');
  jest.spyOn(appState, 'current').mockImplementation(() => state);
  show = jest.spyOn(notifications, 'show').mockResolvedValue();
  cancel = jest.spyOn(notifications, 'cancel');
  track = jest.spyOn(Lib.Event, 'track').mockReturnValue();
}

const reports = () =>
  track.mock.calls.flatMap(([name, details]) => (name === 'push_message_processed' ? details : []));

beforeEach(() => {
  jest.useFakeTimers();
  state = 'background';
  restart();
});

const long = 'x'.repeat(45);

test.each<[string, PushMessage, object | null]>([
  ['a short text', { data: { title: 'Hi', body: long.slice(1) } }, { style: undefined }],
  [
    'a long text',
    { data: { title: 'Hi', body: long } },
    { title: 'Hi', body: long, style: 'text' },
  ],
  [
    'a picture',
    { data: { title: 'Hi', body: long, picture: 'a.png' }, notificationId: '7' },
    { id: '7', picture: 'a.png', style: 'picture' },
  ],
  ['a sound of its own', { data: {}, android: { sound: 'horn.wav' } }, { sound: 'horn.wav' }],
  ['nothing in it', {}, null],
])('in the background a message with %s becomes a notification', async (_case, message, shown) => {
  Lib.Member.set({ ...anna });
  await Lib.Messaging.onMessageReceived(message);
  if (shown) expect(show).toHaveBeenCalledWith(expect.objectContaining(shown));
  else expect(show).not.toHaveBeenCalled();
  expect(reports()).toEqual([{ k1: '', k2: false, k3: shown ? 'delivered_to_os' : 'error' }]);
});

test('while the app is open, nothing is shown', async () => {
  state = 'active';
  Lib.Member.set({ ...anna });
  await Lib.Messaging.onMessageReceived({ data: { title: 'Hi', message_uuid: 'm1' } });
  expect(show).not.toHaveBeenCalled();
  expect(reports()).toEqual([{ k1: 'm1', k2: false, k3: 'suppressed_app_active' }]);
});

test('a silent message is removed, even if the phone shows it late', async () => {
  Lib.Messaging.onMessageReceived({ data: { title: 'Casper Message' }, notificationId: '7' });
  await answered();
  expect(cancel.mock.calls).toEqual([['7']]);
  await jest.advanceTimersByTimeAsync(1000);
  expect(cancel.mock.calls).toEqual([['7'], ['7']]);
  expect(show).not.toHaveBeenCalled();
});

test('the outcome of a run without a member is tracked once by the next run', async () => {
  show.mockRejectedValue(new Error('The phone refused the notification'));
  await Lib.Messaging.onMessageReceived({ data: { title: 'Hi' } });
  expect(reports()).toEqual([]);
  for (const expected of [[{ k1: '', k2: false, k3: 'error' }], []]) {
    restart();
    Lib.Messaging;
    Lib.Member.set({ ...anna });
    expect(reports()).toEqual(expected);
  }
});

test('each new token and member is registered', async () => {
  const register = jest.spyOn(Lib.Message, 'register_device_token').mockResolvedValue({} as never);
  const { pushMessages } =
    require('../../platform/pushMessages') as typeof import('../../platform/pushMessages');
  let renew = (_token: string) => {};
  jest.spyOn(pushMessages, 'onToken').mockImplementation((listener) => {
    renew = listener;
  });
  Lib.Messaging.init();
  await answered();
  expect(register).not.toHaveBeenCalled();

  Lib.Member.set({ ...anna });
  Lib.Member.set({ ...anna, points: 20 });
  // Requesting the token also calls the listener with it.
  renew('test-token');
  renew('new-token');
  Lib.Member.set({ ...anna, id: 2 });
  expect(register.mock.calls).toEqual([['test-token'], ['new-token'], ['new-token']]);
});
