import { AuthHelper } from '../../account/AuthHelper';
import { Lib } from '../../lib/Lib';
import { limit } from '../../lib/limit';
import type { PrizeRecord } from '../records';

/** Chooses a prize and opens its progress. A double press counts once. */
export const chooseReward = limit(1000, 'first', (prize: PrizeRecord) => {
  const { Member, Prize, Router } = Lib;
  Prize.choose(prize);
  if (Member.anonymous()) AuthHelper.loginPrompt();
  else Router.goto('prize', { prize });
});
