import { askLater } from '../lib/askLater';
import { handles, type RouteObject } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { newestAnswers } from '../lib/newestAnswers';
import { pathSegment } from '../lib/path';
import { toPoints } from '../lib/points';
import { RemoteService } from '../lib/RemoteService';
import { type Answer, isDecided, listIn, recordWith } from '../lib/reply';
import { Store } from '../lib/Store';
import { Throttle } from '../lib/Throttle';
import { TimeHelper } from '../lib/TimeHelper';
import { Trigger } from '../lib/Trigger';
import { notifications } from '../platform/notifications';
import type { BonusRecord } from '../rewards/records';
import { whenModalsAreFree } from '../ui/whenModalsAreFree';
import { CheersModal } from './CheersModal';
import { MessageModel, type MessageRecord } from './MessageModel';

declare module '../lib/Trigger' {
  interface Events {
    /** A message has come, over the realtime connection or in answer to the app. */
    'Message.onPushReceived': undefined;
    /** The server knows that the member has seen or completed a message. */
    'Message.updated': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    /** By which this phone gets its notifications. */
    push_permission_token: string;
  }
}

/** What the server makes a message from: the name of a template or a title, and what its text needs. */
type Order = ({ name: string } | { title: string }) & Record<string, unknown>;

/** How many messages the server counts as unread. */
interface Count {
  badge?: number;
}

const received = new Set<MessageRecord['id']>();
/** The messages that have opened in this run, and the bonuses of those: news may come in several ways. */
const seen = { messages: new Set<unknown>(), bonuses: new Set<unknown>() };
/** What `once` is asking for. */
const ordered = new Set<string>();
/** The message that opened last, until its action has run. */
let launched: MessageRecord | null = null;
let starts = 0;
const beginIndex = newestAnswers();

/** The member's messages: they come in, open, lead somewhere, and stay in the inbox. */
export const Message = {
  remote: new RemoteService(
    () => Lib.Build.remote('messaging', 'api'),
    () => ({ api_key: Lib.Build.get('MESSAGING_API_KEY') }),
  ),

  /** At each return to the app: opens what the pressed notification tells of, else the newest message. */
  async init(): Promise<void> {
    const { Feature, Member, Router } = Lib;
    if (Feature.iosPrerelease() || Router.overTaken) return;
    if (!Member.ready()) {
      Trigger.next('Member.set', 'Message.init', () => Message.init());
      return;
    }
    starts += 1;
    const start = starts;
    const messages = await Message.index();
    // After a failure, the next return finds the pressed one.
    if (!messages || start !== starts) return;
    const pressed = notifications.takePressed();
    const told = pressed && messages.find(({ push_message }) => push_message === pressed);
    const message = told || messages[0];
    if (message?.viewed_at !== null) return;
    if (told || !seen.bonuses.has(bonusIdOf(message))) Message.launch(message, Boolean(told));
  },

  /** One page of the inbox, the newest message first; nothing when the server gave none. */
  async index(page = 1): Promise<MessageModel[] | undefined> {
    const { Badges, Feature, Member } = Lib;
    if (Feature.iosPrerelease()) return [];
    const account = Member.current.id;
    const isNews = beginIndex();
    const answer = await Message.remote.get<Count & { messages?: MessageRecord[] }>(
      '/messages.json',
      { page },
    );
    const messages = listIn(answer, 'messages');
    if (!messages || account !== Member.current.id) return undefined;
    if (isNews()) {
      Message.update_badge(answer.reply?.badge);
      Badges.set(Badges.types.profile, messages.filter(({ viewed_at }) => !viewed_at).length);
    }
    return messages.map((message) => new MessageModel(message));
  },

  /**
   * Opens a message over whatever the member is doing. It opens again only when the member wants it to.
   */
  launch(message: MessageRecord, isWanted = false) {
    const { id } = message;
    // During the setup there is no place for it: it waits in the inbox.
    if (handles.tracking_usage || !isValid(message) || !Lib.Router.ready()) return;
    if (isOnTop(id) || (!isWanted && seen.messages.has(id))) return;
    note(message);
    payForView(message);
    Lib.Router.push('message/default', { id, message });
    launched = message;
  },

  /** Shows the message of a bonus as a card, unless it has come as a message already. */
  presentBonus(bonus: BonusRecord) {
    const { message } = bonus;
    if (!message || seen.bonuses.has(bonus.id)) return;
    note({ ...message, bonus_id: bonus.id });
    Lib.Modals.component(<Lib.MessageDetail message={message} bonus={bonus} inModal />);
  },

  /** Takes in a new message. The same one may come several times. */
  onPushReceived(message: MessageRecord) {
    if (!isValid(message) || received.has(message.id)) return;
    received.add(message.id);
    takeIn(message);
  },

  /** The server tells that the member has done what a message asks for. Who has gone on is not called away. */
  onServerComplete(message: MessageRecord) {
    if (launched?.id === message.id && isOnTop(message.id)) Message.fireCTA(message);
  },

  /**
   * Goes where a message leads, once. Answers whether it did. Screens in a message call this when their
   * task is done. `onFailed`: the next message can't be had, so that it can be asked for again.
   */
  fireCTA(message: MessageRecord, onFailed?: () => void): boolean {
    const { Event, Member, Modals, Router } = Lib;
    const { id, call_to_action_event, next_message, goto } = message;
    const count = `fireCTA/${id}`;
    // The server's answer to its completion must not run it again.
    if (launched?.id === id) launched = null;
    // The message of a bonus may have no id: then nothing tells it from others.
    if (id && !Member.isDeveloper() && !Throttle.within_limit(count, 1)) {
      Modals.closeAll();
      return false;
    }
    if (call_to_action_event) Event.track(call_to_action_event);
    if (message.complete_on_call_to_action) Message.complete(message);
    payForAction(message);

    if (next_message) {
      Message.create({ name: next_message }).then((isMade) => {
        if (isMade) return;
        Throttle.rm(count);
        Modals.alert('Please check your connection and try again.', 'Sorry');
        onFailed?.();
      });
      return true;
    }
    Router.closeOverTake();
    if (goto) Router.follow(goto, { source: 'message' });
    else Modals.closeAll();
    return true;
  },

  /** Has a message made, and opens it. Answers whether there is one; nothing when no server has decided. */
  async create(order: Order): Promise<boolean | undefined> {
    const answer = await Message.remote.post<MessageRecord>('/messages.json', order);
    const message = recordWith(answer, 'id');
    if (message) Message.onPushReceived(message);
    return isDecided(answer) ? Boolean(message) : undefined;
  },

  /** Has a message sent to the member at a later time. The same answers. */
  async schedule(order: Order): Promise<boolean | undefined> {
    const answer = await Message.remote.post('/messages.json', order);
    return isDecided(answer) ? !answer.failed : undefined;
  },

  /**
   * Has a message made that comes once, or later with `send_at`. Rewards may come along with it, so it is
   * asked for until a server has decided. `gate` is that of `Throttle`.
   */
  async once(gate: string, order: Order): Promise<void> {
    if (ordered.has(gate) || Throttle.val(gate)) return;
    ordered.add(gate);
    const outcome = await (order.send_at ? Message.schedule(order) : Message.create(order));
    ordered.delete(gate);
    if (outcome === undefined) askLater(gate, () => Message.once(gate, order));
    else Throttle.incr(gate);
  },

  async complete({ id }: MessageRecord) {
    const completed_at = TimeHelper.isoWithOffset();
    await Message.remote.put(`/messages/${pathSegment(id)}.json`, { id, completed_at });
    Trigger.fire('Message.updated');
  },

  async find(id?: number | string): Promise<MessageRecord | undefined> {
    return recordWith(await Message.remote.get(`/messages/${pathSegment(id)}.json`), 'id');
  },

  /** Tells the server that the member has seen a message. */
  async track_view(id?: number) {
    if (!id) return;
    const { Badges } = Lib;
    const badge = countOf(await Message.remote.get(`/messages/${pathSegment(id)}/viewed.json`));
    Trigger.fire('Message.updated');
    if (!badge) return;
    Badges.set(Badges.types.profile, badge);
    Message.update_badge(badge);
  },

  /** These messages count as unread no longer. */
  async remove_badges(ids: readonly unknown[]) {
    const params = { ids: ids.join() };
    Message.update_badge(countOf(await Message.remote.get('/messages/remove_badges.json', params)));
  },

  /** The number on the icon of the app. */
  update_badge(count?: number) {
    if (typeof count === 'number' && Lib.Build.isIOS()) notifications.setIconBadge(count);
  },

  /** From then on the servers reach this phone while the app is closed. */
  register_device_token(token: string) {
    Store.set('push_permission_token', token);
    Lib.AppsFlyer.updateServerUninstallToken(token);
    Lib.Zendesk.setNotificationToken(token);
    return Message.remote.post('/push_registrations.json', {
      push_registration_id: token,
      device_id: Lib.Build.get('DEVICE_ID'),
      ...(Lib.Build.isDebug() && { sandbox: true }),
    });
  },
};

const takeIn = limit(100, 'first and latest', (message: MessageRecord) => {
  if (Lib.Feature.iosPrerelease()) return;
  if (message.name === 'Cheers') {
    if (seen.messages.has(message.id)) return;
    note(message);
    whenModalsAreFree(() => Lib.Modals.component(<CheersModal message={message} />));
    return;
  }
  if (message.message_id && message.goto === 'support') {
    Lib.Zendesk.refreshRequest(message.message_id);
  }
  Lib.Member.load();
  Trigger.fire('Message.onPushReceived');
  Lib.Orbexa.Install.index();
  Message.launch(message);
});

const isValid = (message?: MessageRecord | null) => Boolean(message?.id && !message.errors);

const isOf = (id: unknown) => (route?: RouteObject) =>
  route?.name === 'message/default' && String(route.params?.id) === String(id);
const isOnTop = (id: unknown) => isOf(id)(Lib.Router.getNavStack().at(-1));

const bonusIdOf = ({ bonus_id, bonus }: MessageRecord) => bonus_id ?? bonus?.id;

function note(message: MessageRecord) {
  const bonusId = bonusIdOf(message);
  if (message.id) seen.messages.add(message.id);
  if (bonusId) seen.bonuses.add(bonusId);
}

function payForView({ id, title, view_points }: MessageRecord) {
  const points = toPoints(view_points);
  if (!points) return;
  Throttle.once(`message/${id}/view`, () =>
    Lib.Reward.owe(points, {
      exp: 'never',
      notes: `Viewed Message: ${title}`,
      point_type: 'messaging',
      graceful: true,
    }),
  );
}

function payForAction({ id, title, completed_at, call_to_action_points }: MessageRecord) {
  const points = toPoints(call_to_action_points);
  if (!id || !points || completed_at) return;
  Throttle.once(`message/${id}/reward`, () =>
    Lib.Reward.owe(points, { notes: title ?? '', point_type: 'engagement' }),
  );
}

const countOf = (answer: Answer<Count>) => recordWith(answer, 'badge')?.badge;

Trigger.on(['Home.mounted', 'App.resume'], 'Message.init', () => Message.init());
Trigger.on('Modals.closeAll', 'Message.launched', () => {
  launched = null;
});
