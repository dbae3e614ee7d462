import { Lib } from '../lib/Lib';
import { rememberAccount } from '../lib/rememberAccount';
import { Store } from '../lib/Store';
import { newestResponses } from '../lib/server/newestResponses';
import { type Outcome, openOutcome, outbox } from '../lib/server/outbox';
import { pathSegment } from '../lib/server/pathSegment';
import {
  isAcknowledged,
  listIn,
  listOf,
  recordWith,
  type ServerResponse,
} from '../lib/server/response';
import { Trigger } from '../lib/Trigger';
import { TimeHelper } from '../lib/time/TimeHelper';
import { notifications } from '../platform/notifications';
import { MessageModel, type MessageRecord } from './MessageModel';
import { messagingClient } from './messagingClient';

declare module '../lib/Trigger' {
  interface Events {
    /** The server knows that the member has seen or completed a message. */
    'Message.updated': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    /** The token under which the messaging service reaches this phone. */
    push_permission_token: string;
  }
}

/** A request for a message: the name of its template or a title, and values for its text. */
export type MessageRequest = ({ name: string } | { title: string }) & {
  /** When to send the message. By default, it is sent at once. */
  send_at?: string;
};

interface Unread {
  /** The number of unread messages, as the server counts them. */
  badge?: number;
}

/** A message that the member has seen or completed. */
interface Progress {
  id?: number;
  /** Undefined for a message that was only seen. */
  completed_at?: string;
}

const beginIndex = newestResponses();

/** Until the server knows that a message was seen, it opens again at each start. */
const progress = outbox<Progress>('progress of a message', {
  async send({ id, completed_at }) {
    const path = `/messages/${pathSegment(id)}`;
    const response = completed_at
      ? await messagingClient.put(`${path}.json`, { id, completed_at })
      : await view(path);
    Trigger.fire('Message.updated');
    return isAcknowledged(response) || undefined;
  },
});

/** The calls of the messaging service. */
export const messageCalls = {
  remote: messagingClient,

  /** Returns one page of the inbox, the newest message first, and undefined if it could not be loaded. */
  async index(page = 1): Promise<MessageModel[] | undefined> {
    const { Badges, Feature } = Lib;
    if (Feature.iosPrerelease()) return [];
    const isSameAccount = rememberAccount();
    const isNewest = beginIndex();
    type Inbox = Unread & { messages?: MessageRecord[] };
    const response = await messagingClient.get<Inbox>('/messages.json', { page });
    const messages = listIn(response, 'messages')?.map(withProgress);
    if (!messages || !isSameAccount()) return undefined;
    if (isNewest()) {
      messageCalls.update_badge(response.body?.badge);
      Badges.set(Badges.types.profile, messages.filter(({ viewed_at }) => !viewed_at).length);
    }
    return messages.map((message) => new MessageModel(message));
  },

  complete({ id }: MessageRecord) {
    progress.add({ id, completed_at: TimeHelper.isoWithOffset() });
  },

  /** Returns an empty record if there is no such message, and undefined if the request failed. */
  async find(id?: number | string): Promise<MessageRecord | undefined> {
    const response = await messagingClient.get<MessageRecord>(`/messages/${pathSegment(id)}.json`);
    return recordWith(response, 'id') ?? (isAcknowledged(response) ? {} : undefined);
  },

  /** Returns the member's messages with these field values. Messages scheduled for later are not among them. */
  async where(conditions: MessageRecord): Promise<MessageRecord[] | undefined> {
    return listOf(
      await messagingClient.get<MessageRecord[]>('/messages/where.json', { conditions }),
    );
  },

  /** Reports that the member has seen a message. */
  track_view(id?: number) {
    if (id) progress.add({ id });
  },

  /** Stops counting these messages as unread. */
  async remove_badges(ids: readonly unknown[]) {
    const params = { ids: ids.join() };
    messageCalls.update_badge(
      countOf(await messagingClient.get('/messages/remove_badges.json', params)),
    );
  },

  /** Shows the number of unread messages on the app's icon. */
  update_badge(count?: number) {
    if (typeof count === 'number' && Lib.Build.isIOS()) notifications.setIconBadge(count);
  },

  /** Registers the phone for push messages. */
  register_device_token(token: string) {
    Store.set('push_permission_token', token);
    Lib.AppsFlyer.updateServerUninstallToken(token);
    Lib.Zendesk.setNotificationToken(token);
    return messagingClient.post('/push_registrations.json', {
      push_registration_id: token,
      device_id: Lib.Build.get('DEVICE_ID'),
      ...(Lib.Build.isDebug() && { sandbox: true }),
    });
  },

  /** Schedules a message. Returns whether the server accepted it, as far as this is known. */
  async schedule(request: MessageRequest): Promise<Outcome> {
    const response = await messagingClient.post('/messages.json', request);
    return isAcknowledged(response) ? !response.failed : openOutcome(response);
  },
};

async function view(path: string): Promise<ServerResponse> {
  const response = await messagingClient.get<Unread>(`${path}/viewed.json`);
  const badge = countOf(response);
  if (badge) {
    Lib.Badges.set(Lib.Badges.types.profile, badge);
    messageCalls.update_badge(badge);
  }
  return response;
}

/** Marks a message as seen if the server doesn't know of it yet. */
function withProgress(message: MessageRecord): MessageRecord {
  const isPending = progress.has(({ id }) => id === message.id);
  return isPending
    ? { ...message, viewed_at: message.viewed_at ?? TimeHelper.isoWithOffset() }
    : message;
}

const countOf = (response: ServerResponse<Unread>) => recordWith(response, 'badge')?.badge;
