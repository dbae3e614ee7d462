import { Lib } from '../lib/Lib';
import { newestAnswers } from '../lib/newestAnswers';
import { pathSegment } from '../lib/path';
import { type Answer, isDecided, listIn, listOf, recordWith } from '../lib/reply';
import { Store } from '../lib/Store';
import { TimeHelper } from '../lib/TimeHelper';
import { Trigger } from '../lib/Trigger';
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

const beginIndex = newestAnswers();

/** What the messaging service is asked and told. */
export const messageCalls = {
  remote: messagingClient,

  /** One page of the inbox, the newest message first; nothing when the server gave none. */
  async index(page = 1): Promise<MessageModel[] | undefined> {
    const { Badges, Feature, Member } = Lib;
    if (Feature.iosPrerelease()) return [];
    const account = Member.current.id;
    const isNews = beginIndex();
    const answer = await messagingClient.get<Unread & { messages?: MessageRecord[] }>(
      '/messages.json',
      {
        page,
      },
    );
    const messages = listIn(answer, 'messages');
    if (!messages || account !== Member.current.id) return undefined;
    if (isNews()) {
      messageCalls.update_badge(answer.reply?.badge);
      Badges.set(Badges.types.profile, messages.filter(({ viewed_at }) => !viewed_at).length);
    }
    return messages.map((message) => new MessageModel(message));
  },

  async complete({ id }: MessageRecord) {
    const completed_at = TimeHelper.isoWithOffset();
    await messagingClient.put(`/messages/${pathSegment(id)}.json`, { id, completed_at });
    Trigger.fire('Message.updated');
  },

  /** An empty record when there is no such message, nothing when no server has told. */
  async find(id?: number | string): Promise<MessageRecord | undefined> {
    const answer = await messagingClient.get<MessageRecord>(`/messages/${pathSegment(id)}.json`);
    return recordWith(answer, 'id') ?? (isDecided(answer) ? {} : undefined);
  },

  /** The member's messages that have all these fields, the newest first. */
  async where(conditions: MessageRecord): Promise<MessageRecord[] | undefined> {
    return listOf(
      await messagingClient.get<MessageRecord[]>('/messages/where.json', { conditions }),
    );
  },

  /** Tells the server that the member has seen a message. */
  async track_view(id?: number) {
    if (!id) return;
    const { Badges } = Lib;
    const badge = countOf(await messagingClient.get(`/messages/${pathSegment(id)}/viewed.json`));
    Trigger.fire('Message.updated');
    if (!badge) return;
    Badges.set(Badges.types.profile, badge);
    messageCalls.update_badge(badge);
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
    const answer = await messagingClient.post('/messages.json', order);
    return isDecided(answer) ? !answer.failed : undefined;
  },
};

const countOf = (answer: Answer<Unread>) => recordWith(answer, 'badge')?.badge;
