import { Lib } from '../lib/Lib';
import { toPoints } from '../lib/records/points';

/** What the app's settings say about points: `pointValue('daily_goal')`. Not set counts as 0. */
export const pointValue = (name: string) => toPoints(Lib.Config.val(`point_values.${name}`));
