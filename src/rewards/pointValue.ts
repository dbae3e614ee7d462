import { Lib } from '../lib/Lib';
import { toPoints } from '../lib/records/points';

/** Reads a setting about points, such as `pointValue('daily_goal')`. It is 0 when not set. */
export const pointValue = (name: string) => toPoints(Lib.Config.val(`point_values.${name}`));
