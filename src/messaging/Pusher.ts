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

/** After a return to the app, the member is loaded after this time even if the connection fails. */
const connectTimeout = 3000;
/** A first connection that opens within this time has missed nothing, because the member was loaded just before. */
const upToDateTime = 1000;
/** An event that was sent to two channels arrives on both within this time. */
const echoTime = 2000;

/** The names of the subscribed channels. */
let open: Partial<Record<Channel, string>> = {};
let isInBackground = false;
/** When the first connection begins to miss events. 0 after it has opened. */
let upToDateUntil = 0;
/** True after a return to the app, until the member is loaded. */
let isReturning = false;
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
      upToDateUntil = Date.now() + upToDateTime;
      Pusher.base = realtime.connect(url, Lib.Build.get('REALTIME_KEY') ?? '', onConnected);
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
    isReturning = true;
    close();
    Pusher.init();
    waiting = setTimeout(catchUp, Pusher.base ? connectTimeout : 0);
  },
};

function onConnected() {
  if (isReturning) catchUp();
  else if (Date.now() > upToDateUntil) catchUpAfterInterruption();
  upToDateUntil = 0;
}

/** A realtime server that keeps dropping connections must not make every phone flood the main API. */
const catchUpAfterInterruption = limit(30_000, 'first and latest', () => {
  if (isInBackground) return;
  catchUp();
  // A return to the app opens missed messages by itself.
  Lib.Message.init();
});

function catchUp() {
  clearTimeout(waiting);
  isReturning = false;
  // During the sign-in no member can have missed anything, and loading one would sign in a second time.
  if (!Lib.Member.current.guid) return;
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
