import { isRecord } from '../lib/isRecord';
import { Lib } from '../lib/Lib';
import { pathSegment } from '../lib/path';
import { listOf } from '../lib/reply';
import type { PrizeRecord } from './records';

/** Lists of prizes that were put together by hand. Without a good answer there is nothing. */
export const PrizeCollection = {
  async find(name: string): Promise<PrizeRecord[] | undefined> {
    const { reply, failed } = await Lib.Remote.get<{ prizes?: PrizeRecord[] }>(
      `/api/v1/prize_collections/${pathSegment(name)}`,
      { program_id: Lib.Program.current.id },
    );
    return listOf({ reply: (isRecord(reply) && reply.prizes) || null, failed });
  },

  /** What is offered to a new member. */
  onboarding: () => PrizeCollection.find(Lib.Prize.onboarding_collection_name()),
};
