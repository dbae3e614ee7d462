import { Lib } from '../../lib/Lib';
import { useServerData } from '../../lib/server/useServerData';
import type { PrizeRecord } from '../../rewards/records';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'prize collection': PrizeRecord[];
  }
}

/** The prizes for new members. They depend on the campaign through which the member came. */
export function useOnboardingPrizes(enabled = true) {
  const { PrizeCollection, Prize } = Lib;
  const name = Prize.onboarding_collection_name();
  return useServerData(['prize collection', name], () => PrizeCollection.find(name), {
    enabled,
  });
}
