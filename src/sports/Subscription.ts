import { Lib } from '../lib/Lib';
import { isRecord } from '../lib/records/isRecord';
import { textOf } from '../lib/records/textOf';
import { rememberAccount } from '../lib/rememberAccount';
import { listOf, type ServerResponse } from '../lib/server/response';
import { serverData } from '../lib/server/useServerData';
import { Trigger } from '../lib/Trigger';
import type { PlayerRecord, SubscriptionRecord } from './records';
import { followed } from './useFollowed';

declare module '../lib/Trigger' {
  interface Events {
    /** A server was asked to change whom the member follows. */
    'Subscription.changed': undefined;
  }
}

export type FollowType = 'team' | 'player';

/** The teams and players that the member follows. What screens show of them is `useFollowed`. */
export const Subscription = {
  async getSubscriptions(): Promise<SubscriptionRecord[] | undefined> {
    const records = listOf(await Lib.Remote.get<SubscriptionRecord[]>('/subscriptions'));
    return records?.map(complete);
  },

  /** Those whom the server picks for the news. */
  getFeedPlayers: () => players('/subscriptions/feed_players', 15),
  getFavoritePlayers: () => players('/subscriptions/favorite_players', 10),

  /** Answers whether the server agreed. */
  async subscribe(key_type: FollowType, key: string): Promise<boolean> {
    Lib.Event.track('subscribe', { type: key_type, key });
    const subscription = { key_type, key };
    const request = Lib.Remote.post<SubscriptionRecord>('/subscriptions.json', { subscription });
    return settle(request, (known, body) => [
      ...known.filter((record) => record.key !== key),
      complete({ ...body, ...subscription }),
    ]);
  },

  /** Answers whether the server agreed. */
  async unsubscribe(key_type: FollowType, key: string): Promise<boolean> {
    Lib.Event.track('unsubscribe', { type: key_type, key });
    return settle(stop(key), (known) => known.filter((record) => record.key !== key));
  },
};

/** What the lists go by, wherever the server has put it. Who has no name can still be unfollowed. */
const complete = (record: SubscriptionRecord): SubscriptionRecord => ({
  ...record,
  key_type: textOf(record.key_type).toLowerCase(),
  slug: record.slug || record.key,
  fullname: textOf(record.name || record.fullname || record.key),
});

/** Who has no slug can be neither opened nor followed. */
async function players(path: string, limit: number) {
  const records = listOf(await Lib.Remote.get<PlayerRecord[]>(path, { limit }));
  return records?.filter(({ slug }) => slug);
}

async function stop(key: string): Promise<ServerResponse<object>> {
  const isIt = (record: SubscriptionRecord) => record.key === key;
  let id = serverData.getQueryData<SubscriptionRecord[]>(followed)?.find(isIt)?.id;
  if (!id) {
    // Right after a follow its number may not be known yet.
    const records = await Subscription.getSubscriptions();
    if (!records) return { body: null, failed: true };
    id = records.find(isIt)?.id;
  }
  const response = id ? await Lib.Remote.del<object>('/subscriptions', id) : gone;
  return response.status === 404 ? gone : response;
}

/** Somebody who is not followed any more needs no unfollowing. */
const gone: ServerResponse<object> = { body: null, failed: false };

/**
 * Takes over at once what the server agreed to, so that it holds also when the list can't be had anew.
 * After silence only that list tells what the server has done.
 */
async function settle<Reply extends object>(
  request: Promise<ServerResponse<Reply>>,
  change: (known: SubscriptionRecord[], body: Reply | null) => SubscriptionRecord[],
): Promise<boolean> {
  const isSameAccount = rememberAccount();
  const response = await request;
  if (!isSameAccount()) return false;
  const hasAgreed = isDone(response);
  if (hasAgreed) {
    // A list that is on its way was made before.
    await serverData.cancelQueries({ queryKey: followed });
    serverData.setQueryData<SubscriptionRecord[]>(
      followed,
      (known) => known && change(known, response.body),
    );
  }
  Trigger.fire('Subscription.changed');
  return hasAgreed;
}

const isDone = ({ body, failed, status }: ServerResponse) =>
  status === 204 || !(failed || (isRecord(body) && body.error));
