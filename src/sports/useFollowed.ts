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
export const useFollowed = (renewOnMount?: boolean) =>
  useServerData(followed, () => Lib.Subscription.getSubscriptions(), {
    renewOn: ['Subscription.changed'],
    renewOnMount,
  });

export const useFollowedTeams = () =>
  useFollowed().data?.filter(({ key_type }) => key_type === 'team') ?? [];
