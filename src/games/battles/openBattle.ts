import { Lib } from '../../lib/Lib';
import type { BattleRecord } from './records';

export const openBattle = (battle: BattleRecord) =>
  Lib.Router.goto('app_battle/battle', { battle });
