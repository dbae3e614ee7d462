import { Lib } from '../lib/Lib';
import { pathSegment } from '../lib/server/pathSegment';
import { listIn } from '../lib/server/response';
import { latestPrizes } from './latestPrizes';
import type { PrizeRecord } from './records';

/** Lists of prizes that were put together by hand. They are undefined when they don't load. */
export const PrizeCollection = {
  find: (name: string): Promise<PrizeRecord[] | undefined> =>
    latestPrizes.load(async () => {
      const response = await Lib.Remote.get<{ prizes?: PrizeRecord[] }>(
        `/api/v1/prize_collections/${pathSegment(name)}`,
        { program_id: Lib.Program.current.id },
      );
      return listIn(response, 'prizes');
    }),

  /** The prizes that are offered to new members. */
  onboarding: () => PrizeCollection.find(Lib.Prize.onboarding_collection_name()),
};
