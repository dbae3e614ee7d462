import { Lib } from '../lib/Lib';
import { rememberAccount } from '../lib/rememberAccount';
import { Store } from '../lib/Store';
import { newestResponses } from '../lib/server/newestResponses';
import { outbox } from '../lib/server/outbox';
import { pathSegment } from '../lib/server/pathSegment';
import {
  hasClearOutcome,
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
    /** By which this phone gets its notifications. */
    push_permission_token: string;
  }
}

/** What the server makes a message from: the name of a template or a title, and what its text needs. */
export type MessageOrder = ({ name: string } | { title: string }) & Record<string, unknown>;

/** How many messages the server counts as unread. */
interface Unread {
  badge?: number;
}

/** How far the member is with a message. */
interface Progress {
  id?: number;
  /** Missing when it was only seen. */
  completed_at?: string;
}

const beginIndex = newestResponses();

/** The server has to know, or the message opens again at the next start. */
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

/** What the messaging service is asked and told. */
export const messageCalls = {
  remote: messagingClient,

  /** One page of the inbox, the newest message first; nothing when the server gave none. */
  async index(page = 1): Promise<MessageModel[] | undefined> {
    const { Badges, Feature } = Lib;
    if (Feature.iosPrerelease()) return [];
    const isSameAccount = rememberAccount();
    const isNews = beginIndex();
    const response = await messagingClient.get<Unread & { messages?: MessageRecord[] }>(
      '/messages.json',
      {
        page,
      },
    );
    const messages = listIn(response, 'messages')?.map(withProgress);
    if (!messages || !isSameAccount()) return undefined;
    if (isNews()) {
      messageCalls.update_badge(response.body?.badge);
      Badges.set(Badges.types.profile, messages.filter(({ viewed_at }) => !viewed_at).length);
    }
    return messages.map((message) => new MessageModel(message));
  },

  complete({ id }: MessageRecord) {
    progress.add({ id, completed_at: TimeHelper.isoWithOffset() });
  },

  /** An empty record when there is no such message, nothing when no server has told. */
  async find(id?: number | string): Promise<MessageRecord | undefined> {
    const response = await messagingClient.get<MessageRecord>(`/messages/${pathSegment(id)}.json`);
    return recordWith(response, 'id') ?? (hasClearOutcome(response) ? {} : undefined);
  },

  /** The member's messages that have all these fields, the newest first. */
  async where(conditions: MessageRecord): Promise<MessageRecord[] | undefined> {
    return listOf(
      await messagingClient.get<MessageRecord[]>('/messages/where.json', { conditions }),
    );
  },

  /** Tells the server that the member has seen a message. */
  track_view(id?: number) {
    if (id) progress.add({ id });
  },

  /** These messages count as unread no longer. */
  async remove_badges(ids: readonly unknown[]) {
    const params = { ids: ids.join() };
    messageCalls.update_badge(
      countOf(await messagingClient.get('/messages/remove_badges.json', params)),
    );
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
    return messagingClient.post('/push_registrations.json', {
      push_registration_id: token,
      device_id: Lib.Build.get('DEVICE_ID'),
      ...(Lib.Build.isDebug() && { sandbox: true }),
    });
  },

  /** Has a message sent to the member at a later time. Nothing when no server has decided. */
  async schedule(order: MessageOrder): Promise<boolean | undefined> {
    const response = await messagingClient.post('/messages.json', order);
    return isAcknowledged(response) ? !response.failed : undefined;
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

/** The message as the server will have it as soon as it hears of the member's progress. */
function withProgress(message: MessageRecord): MessageRecord {
  const isPending = progress.has(({ id }) => id === message.id);
  return isPending
    ? { ...message, viewed_at: message.viewed_at ?? TimeHelper.isoWithOffset() }
    : message;
}

const countOf = (response: ServerResponse<Unread>) => recordWith(response, 'badge')?.badge;
