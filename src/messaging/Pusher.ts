import { Debug } from '../lib/Debug';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { deviceEvents } from '../lib/phone/deviceEvents';
import { isRecord } from '../lib/records/isRecord';
import { attempt } from '../lib/report';
import { withoutNullItems } from '../lib/server/withoutNullItems';
import { Trigger } from '../lib/Trigger';
import { type RealtimeConnection, realtime } from '../platform/realtime';
import { type Channel, type ServerEvent, serverEvents } from './serverEvents';

declare module '../lib/Trigger' {
  interface Events {
    /** The realtime connection is back. Events sent during the interruption were missed. */
    'Pusher.reconnected': undefined;
    'Pusher.onboarding_step_completed': undefined;
    'Pusher.feature_flag_update': undefined;
    'Pusher.orbexa_challenge_completed': undefined;
    'Pusher.orbexa_challenge_group_updated': undefined;
    'Pusher.orbexa_challenge_group_completed': undefined;
    'Pusher.orbexa_bonuses_updated': undefined;
    'Pusher.new_installed_app': undefined;
    'Pusher.installed_app_confirmed': undefined;
  }
}

declare module '../lib/phone/deviceEvents' {
  interface DeviceEvents {
    /** The sponsor of an offer confirmed that its app was installed. */
    server_installed_app_confirmed: object;
  }
}

/** After a start or a return to the app, the member is loaded after this time even without a connection. */
const connectTimeout = 3000;
/** After an outage, all phones reconnect at the same moment. So each waits for a random part of this time. */
const longestWait = 10_000;
/** An event that was sent to two channels arrives on both within this time. */
const echoTime = 2000;
/** This event of a channel tells that the server will send the others from now on, also after an interruption. */
const subscribed = 'pusher:subscription_succeeded';

/** The names of the subscribed channels. */
let open: Partial<Record<Channel, string>> = {};
let isInBackground = false;
/** True after a start or a return to the app, until the member is loaded again. */
let isOpening = true;
let waiting: ReturnType<typeof setTimeout> | undefined;
let recent: { event: ServerEvent; text: string; channel: Channel; at: number }[] = [];

/** The realtime connection, over which the servers send events to the app. */
export const Pusher = {
  /** The connection itself, for further channels. Null while the app is in the background. */
  base: null as RealtimeConnection | null,

  /** Subscribes to the channels of the current member and phone, and unsubscribes from former ones. */
  init() {
    const url = Lib.Build.get('REALTIME_URL');
    if (isInBackground || !url || Lib.Feature.iosPrerelease() || !Lib.Member.current.guid) return;
    if (!Pusher.base) {
      Pusher.base = realtime.connect(url, Lib.Build.get('REALTIME_KEY') ?? '');
      waiting = setTimeout(catchUp, connectTimeout);
    }
    const wanted = channelNames();
    for (const channel of Object.keys(wanted) as Channel[]) {
      if (open[channel] === wanted[channel]) continue;
      if (open[channel]) Pusher.base.unsubscribe(open[channel]);
      if (wanted[channel]) listen(Pusher.base, channel, wanted[channel]);
    }
    open = wanted;
  },

  /** New members stay connected: a step may have sent them to another app. */
  disconnect() {
    if (!Pusher.base || Lib.Member.isOnboarding()) return;
    isInBackground = true;
    close();
    Lib.Developer.toastMessage('Pusher: disconnected');
  },

  reconnect() {
    if (Pusher.base && Lib.Member.isOnboarding()) {
      catchUp();
      return;
    }
    isInBackground = false;
    isOpening = true;
    close();
    Pusher.init();
    if (!Pusher.base) catchUp();
  },
};

function onConnected() {
  clearTimeout(waiting);
  if (isOpening) {
    catchUp();
    // The message of a pressed notification may be on screen, and no other must cover it.
    if (!Lib.Router.showsAnnouncement()) Lib.Message.init();
  } else waiting = setTimeout(catchUpAfterInterruption, Math.random() * longestWait);
}

/** A realtime server that keeps dropping connections must not make every phone flood the main API. */
const catchUpAfterInterruption = limit(30_000, 'first and latest', () => {
  if (isInBackground) return;
  catchUp();
  Lib.Message.init();
});

function catchUp() {
  clearTimeout(waiting);
  // During the sign-in no member can have missed anything, and loading one would sign in a second time.
  if (!Lib.Member.current.guid) return;
  isOpening = false;
  Lib.Member.load();
  Trigger.fire('Pusher.reconnected');
  Lib.Developer.toastMessage('Pusher: reconnected');
}

function channelNames(): Partial<Record<Channel, string>> {
  const { guid, player_id } = Lib.Member.current;
  return {
    member: guid ? String(guid) : undefined,
    player: player_id ? `player-${player_id}` : undefined,
    device: Lib.AdTracking.adId() ?? undefined,
  };
}

function listen(connection: RealtimeConnection, channel: Channel, name: string) {
  const subscription = connection.subscribe(name);
  if (channel === 'member') subscription.bind(subscribed, onConnected);
  for (const event of Object.keys(serverEvents) as ServerEvent[]) {
    const channels: readonly Channel[] = serverEvents[event];
    if (!channels.includes(channel)) continue;
    subscription.bind(event, (data) => {
      if (!isRecord(data) || !isForMember(data) || isEcho(event, channel, data)) return;
      // The device channel may carry the balance of a former member, and a balance doesn't name its owner.
      if (event === 'reward' && channel === 'device') Lib.Member.load();
      else attempt(() => handle(event, withoutNullItems(data)));
    });
  }
}

/** Whether an event concerns the current member. Right after a sign-out there is none. */
function isForMember({ player_id }: Record<string, unknown>) {
  const { guid, player_id: own } = Lib.Member.current;
  return Boolean(guid) && (player_id == null || String(player_id) === String(own));
}

function close() {
  clearTimeout(waiting);
  Pusher.base?.disconnect();
  Pusher.base = null;
  open = {};
}

/** Whether the event has just arrived on another channel. On the same channel it is a new event. */
function isEcho(event: ServerEvent, channel: Channel, data: object): boolean {
  const at = Date.now();
  const text = JSON.stringify(data);
  recent = recent.filter((known) => at - known.at < echoTime);
  const isKnown = recent.some(
    (known) => known.event === event && known.text === text && known.channel !== channel,
  );
  if (!isKnown) recent.push({ event, text, channel, at });
  return isKnown;
}

function handle(event: ServerEvent, data: Record<string, unknown>) {
  const { Bonus, Developer, Member, Message, Redemption, Reward, Router } = Lib;
  Debug.log('pusher', event, data.id);
  Developer.toastMessage(`Pusher: ${event}`);
  switch (event) {
    case 'message':
      return Message.onPushReceived(data);
    case 'message_complete':
      return Message.onServerComplete(data);
    case 'bonus_awarded':
      return Bonus.onAwarded(data);
    case 'reward':
      return Reward.onServerCreated(data);
    case 'redemption_complete':
      return Redemption.onServerCreated(data);
    case 'elite_joined_via_purchase':
      return Router.push('elite_joined', { source: 'pusher' });
    case 'elite_onboarding_completed':
      Member.load();
      return;
    default:
      Trigger.fire(`Pusher.${event}`);
  }
  if (event === 'onboarding_step_completed') Member.onboardingStepCompleted(data);
  if (event === 'installed_app_confirmed') {
    deviceEvents.send('server_installed_app_confirmed', data);
  }
}

Trigger.on(['Member.set', 'AdTracking.refreshed', 'Feature.checkedIOSLive'], 'Pusher.init', () =>
  Pusher.init(),
);
Trigger.on('App.pause', 'Pusher.disconnect', () => Pusher.disconnect());
Trigger.on('App.resume', 'Pusher.reconnect', () => Pusher.reconnect());
