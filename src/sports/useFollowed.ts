import { Lib } from '../lib/Lib';
import { useServerData } from '../lib/server/useServerData';
import type { SubscriptionRecord } from './records';

declare module '../lib/server/useServerData' {
  interface ServerData {
    followed: SubscriptionRecord[];
  }
}

export const followed = ['followed'] as const;

/** All teams and players that the member follows. */
export const useFollowed = (refreshOnMount?: boolean) =>
  useServerData(followed, () => Lib.Subscription.getSubscriptions(), {
    refreshOn: ['Subscription.changed'],
    refreshOnMount,
  });

export const useFollowedTeams = () =>
  useFollowed().data?.filter(({ key_type }) => key_type === 'team') ?? [];
