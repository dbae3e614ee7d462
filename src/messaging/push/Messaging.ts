import { Debug } from '../../lib/Debug';
import { Lib } from '../../lib/Lib';
import { Store } from '../../lib/Store';
import { Trigger } from '../../lib/Trigger';
import { wait } from '../../lib/time/wait';
import { appState } from '../../platform/appState';
import { type NotificationChannel, notifications } from '../../platform/notifications';
import { type PushMessage, pushMessages } from '../../platform/pushMessages';

type Outcome = 'error' | 'suppressed_app_active' | 'suppressed_casper' | 'delivered_to_os';

/** What became of a push message, as the analytics take it. */
interface Report {
  k1: string;
  k2: boolean;
  k3: Outcome;
}

declare module '../../lib/Store' {
  interface StoredValues {
    /** From runs without a member. */
    'push/reports': Report[];
  }
}

const channel: NotificationChannel = {
  id: 'default',
  name: 'Rewards & Bonuses',
  description: 'Exclusive bonuses and point opportunities',
  group: { id: 'rewards', name: 'Rewards' },
  sound: 'custom_jingle.wav',
  lightColor: 'green',
  vibrationPattern: [300, 500],
};

/** The title of messages that only tell the servers which phones still have the app. */
const silent = 'Casper Message';
/** A shorter text fits into the line that each notification shows. */
const longText = 45;

let token = '';
let start: Promise<void> | undefined;

/** Brings what the servers have to tell to a member who is not in the app. */
export const Messaging = {
  /** Once a run, also in one that the phone starts just to hand over a message. */
  init: () => {
    start ??= begin();
    return start;
  },

  /** Makes a notification of a message, unless the app is open: there the message itself opens. */
  async onMessageReceived(message: PushMessage): Promise<void> {
    const outcome = await deliver(message);
    const isAllowed = (await notifications.permission()) === 'granted';
    report({ k1: message.data?.message_uuid ?? '', k2: isAllowed, k3: outcome });
    if (outcome === 'suppressed_casper') await hide(message);
  },
};

async function begin() {
  pushMessages.onToken(take);
  pushMessages.token().then(take, () => Debug.log('messaging', 'This phone gets no messages'));
  await notifications.createChannel(channel).catch(() => {});
}

/** Asking for a token may also call the listener for new ones. */
function take(fresh: string) {
  if (fresh === token) return;
  token = fresh;
  register();
}

function register() {
  if (token && Lib.Member.ready()) Lib.Message.register_device_token(token);
}

async function deliver({ data, android, notificationId }: PushMessage): Promise<Outcome> {
  if (!data) return 'error';
  if (appState.current() === 'active') return 'suppressed_app_active';
  const { title, body = '', picture } = data;
  if (title === silent) return 'suppressed_casper';
  try {
    await notifications.createChannel(channel);
    await notifications.show({
      id: notificationId,
      title,
      body,
      picture,
      style: picture ? 'picture' : body.length >= longText ? 'text' : undefined,
      data,
      channelId: channel.id,
      sound: channel.sound,
      ...android,
    });
    return 'delivered_to_os';
  } catch {
    Debug.warn('messaging', 'The phone did not show a notification');
    return 'error';
  }
}

/** The phone shows each message that has a title, sometimes a moment later than we hear of it. */
async function hide({ notificationId }: PushMessage) {
  if (!notificationId) return;
  await notifications.cancel(notificationId);
  await wait(1000);
  await notifications.cancel(notificationId);
}

function report(outcome: Report) {
  if (Lib.Member.ready()) track(outcome);
  else Store.set('push/reports', [...Store.get('push/reports', []), outcome]);
}

const track = (outcome: Report) => Lib.Event.track('push_message_processed', { ...outcome });

Trigger.on('Member.changed', 'Messaging.register', register);
Trigger.on('Member.set', 'Messaging.report', () => {
  const reports = Store.get('push/reports', []);
  if (reports.length) Store.rm('push/reports');
  reports.forEach(track);
});
