import { Debug } from '../../lib/Debug';
import { Lib } from '../../lib/Lib';
import { Store } from '../../lib/Store';
import { Trigger } from '../../lib/Trigger';
import { wait } from '../../lib/time/wait';
import { appState } from '../../platform/appState';
import { type NotificationChannel, notifications } from '../../platform/notifications';
import { type PushMessage, pushMessages } from '../../platform/pushMessages';

type Outcome = 'error' | 'suppressed_app_active' | 'suppressed_casper' | 'delivered_to_os';

/** The outcome of a push message, with the property names of the analytics. */
interface Report {
  k1: string;
  k2: boolean;
  k3: Outcome;
}

declare module '../../lib/Store' {
  interface StoredValues {
    /** Outcomes from runs of the app without a member, to be tracked later. */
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

/** The title of silent messages, which only check whether the app is still installed. */
const silent = 'Casper Message';
/** Shorter texts fit into the single line of a notification. */
const longText = 45;

let token = '';
let start: Promise<void> | undefined;

/** Receives push messages and shows them as notifications. */
export const Messaging = {
  /** Runs once per run of the app, including runs that the phone starts only to deliver a message. */
  init: () => {
    start ??= begin();
    return start;
  },

  /** Shows a push message as a notification. While the app is open, the message itself opens instead. */
  async onMessageReceived(message: PushMessage): Promise<void> {
    const outcome = await deliver(message);
    const isAllowed = (await notifications.permission()) === 'granted';
    reportOutcome({ k1: message.data?.message_uuid ?? '', k2: isAllowed, k3: outcome });
    if (outcome === 'suppressed_casper') await hide(message);
  },
};

async function begin() {
  pushMessages.onToken(take);
  pushMessages.token().then(take, () => Debug.log('messaging', 'This phone gets no messages'));
  await notifications.createChannel(channel).catch(() => {});
}

/** Requesting the token may also call the listener for new tokens. */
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

/** Removes the notification of a silent message. The phone shows it by itself, sometimes a moment later. */
async function hide({ notificationId }: PushMessage) {
  if (!notificationId) return;
  await notifications.cancel(notificationId);
  await wait(1000);
  await notifications.cancel(notificationId);
}

function reportOutcome(outcome: Report) {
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
