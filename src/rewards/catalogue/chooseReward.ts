import { AuthHelper } from '../../account/AuthHelper';
import { Lib } from '../../lib/Lib';
import { limit } from '../../lib/limit';
import type { PrizeRecord } from '../records';

/** Makes it what the member saves for, and shows how far that is. A double press counts once. */
export const chooseReward = limit(1000, 'first', (prize: PrizeRecord) => {
  const { Member, Prize, Router } = Lib;
  Prize.choose(prize);
  if (Member.anonymous()) AuthHelper.loginPrompt();
  else Router.goto('prize', { prize });
});
