import { Debug } from '../lib/Debug';
import { Lib } from '../lib/Lib';
import { deviceEvents } from '../lib/phone/deviceEvents';
import { isRecord } from '../lib/records/isRecord';
import { attempt } from '../lib/report';
import { withoutGaps } from '../lib/server/withoutGaps';
import { Trigger } from '../lib/Trigger';
import { type RealtimeConnection, realtime } from '../platform/realtime';
import { type Channel, type ServerEvent, serverEvents } from './serverEvents';

declare module '../lib/Trigger' {
  interface Events {
    /** The app hears of news again: what happened meanwhile was missed. */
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
    /** The sponsor of an offer has confirmed that its app was installed. */
    server_installed_app_confirmed: object;
  }
}

/** Without a connection the member's record tells at least what has happened until now. */
const patience = 3000;
/** Over two channels the same event comes within this time. */
const echoTime = 2000;

/** The names of the channels that are open. */
let open: Partial<Record<Channel, string>> = {};
let isAway = false;
/** The first connection of a run comes with the member's record. */
let hasMissed = false;
let waiting: ReturnType<typeof setTimeout> | undefined;
let recent: { event: ServerEvent; text: string; channel: Channel; at: number }[] = [];

/** The connection over which the servers tell the app what happens. */
export const Pusher = {
  /** For channels of one's own; null while the app is in the background. */
  base: null as RealtimeConnection | null,

  /** Listens to the channels of the current member and phone, and leaves those of former ones. */
  init() {
    const url = Lib.Build.get('REALTIME_URL');
    if (isAway || !url || Lib.Feature.iosPrerelease() || !Lib.Member.current.guid) return;
    Pusher.base ??= realtime.connect(url, Lib.Build.get('REALTIME_KEY') ?? '', () => {
      if (hasMissed) catchUp();
      hasMissed = true;
    });
    const wanted = channelNames();
    for (const channel of Object.keys(wanted) as Channel[]) {
      if (open[channel] === wanted[channel]) continue;
      if (open[channel]) Pusher.base.unsubscribe(open[channel]);
      if (wanted[channel]) listen(Pusher.base, channel, wanted[channel]);
    }
    open = wanted;
  },

  /** A new member may be in another app to do what a step asks for: they stay connected. */
  disconnect() {
    if (!Pusher.base || Lib.Member.isOnboarding()) return;
    isAway = true;
    close();
    Lib.Developer.toastMessage('Pusher: disconnected');
  },

  reconnect() {
    if (Pusher.base && Lib.Member.isOnboarding()) {
      catchUp();
      return;
    }
    isAway = false;
    hasMissed = true;
    close();
    Pusher.init();
    waiting = setTimeout(catchUp, Pusher.base ? patience : 0);
  },
};

function catchUp() {
  clearTimeout(waiting);
  // While the phone signs in there is nobody who has missed anything, and a load would sign in once more.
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
      // The phone may have had other members, and a balance does not say whose it is.
      if (event === 'reward' && channel === 'device') Lib.Member.load();
      else attempt(() => take(event, withoutGaps(data)));
    });
  }
}

/** After a sign-out nobody may be there for a while. */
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

/** Whether it has just come over another channel. Over the same one it has happened again. */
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

function take(event: ServerEvent, data: Record<string, unknown>) {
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
