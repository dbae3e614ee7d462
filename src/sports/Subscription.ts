import { Lib } from '../lib/Lib';
import { textOf } from '../lib/records/textOf';
import { rememberAccount } from '../lib/rememberAccount';
import { isAccepted, listOf, type ServerResponse } from '../lib/server/response';
import { serverData } from '../lib/server/useServerData';
import { Trigger } from '../lib/Trigger';
import type { PlayerRecord, SubscriptionRecord } from './records';
import { followed } from './useFollowed';

declare module '../lib/Trigger' {
  interface Events {
    /** The member has followed or unfollowed a team or player, or has tried to. */
    'Subscription.changed': undefined;
  }
}

export type FollowType = 'team' | 'player';

/** The teams and players that the member follows. Screens read them with `useFollowed`. */
export const Subscription = {
  async getSubscriptions(): Promise<SubscriptionRecord[] | undefined> {
    const records = listOf(await Lib.Remote.get<SubscriptionRecord[]>('/subscriptions'));
    return records?.map(complete);
  },

  /** The players that the server picks for the news feed. */
  getFeedPlayers: () => players('/subscriptions/feed_players', 15),
  getFavoritePlayers: () => players('/subscriptions/favorite_players', 10),

  /** Returns whether the server accepted it. */
  async subscribe(key_type: FollowType, key: string): Promise<boolean> {
    Lib.Event.track('subscribe', { type: key_type, key });
    const subscription = { key_type, key };
    const request = Lib.Remote.post<SubscriptionRecord>('/subscriptions.json', { subscription });
    return applyChange(request, (known, body) => [
      ...known.filter((record) => record.key !== key),
      complete({ ...body, ...subscription }),
    ]);
  },

  /** Returns whether the server accepted it. */
  async unsubscribe(key_type: FollowType, key: string): Promise<boolean> {
    Lib.Event.track('unsubscribe', { type: key_type, key });
    return applyChange(unfollow(key), (known) => known.filter((record) => record.key !== key));
  },
};

/** Fills in the fields that lists need. Without a name, a record shows its key. */
const complete = (record: SubscriptionRecord): SubscriptionRecord => ({
  ...record,
  key_type: textOf(record.key_type).toLowerCase(),
  slug: record.slug || record.key,
  fullname: textOf(record.name || record.fullname || record.key),
});

/** Leaves out players without a slug, which can be neither opened nor followed. */
async function players(path: string, limit: number) {
  const records = listOf(await Lib.Remote.get<PlayerRecord[]>(path, { limit }));
  return records?.filter(({ slug }) => slug);
}

async function unfollow(key: string): Promise<ServerResponse<object>> {
  const isWanted = (record: SubscriptionRecord) => record.key === key;
  let id = serverData.getQueryData<SubscriptionRecord[]>(followed)?.find(isWanted)?.id;
  if (!id) {
    // Right after following, the ID of the record may not be known yet.
    const records = await Subscription.getSubscriptions();
    if (!records) return { body: null, failed: true };
    id = records.find(isWanted)?.id;
  }
  const response = id ? await Lib.Remote.del<object>('/subscriptions', id) : gone;
  return response.status === 404 ? gone : response;
}

/** The response if there is nothing to unfollow any more. */
const gone: ServerResponse<object> = { body: null, failed: false };

/**
 * Applies an accepted change to the list at once, in case the list can't be loaded again. If the response was
 * lost, only the reloaded list shows whether the server made the change.
 */
async function applyChange<Reply extends object>(
  request: Promise<ServerResponse<Reply>>,
  change: (known: SubscriptionRecord[], body: Reply | null) => SubscriptionRecord[],
): Promise<boolean> {
  const isSameAccount = rememberAccount();
  const response = await request;
  if (!isSameAccount()) return false;
  const hasAccepted = isAccepted(response);
  if (hasAccepted) {
    // A list that is being loaded doesn't contain the change yet.
    await serverData.cancelQueries({ queryKey: followed });
    serverData.setQueryData<SubscriptionRecord[]>(
      followed,
      (known) => known && change(known, response.body),
    );
  }
  Trigger.fire('Subscription.changed');
  return hasAccepted;
}
