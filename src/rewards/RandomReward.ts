import { deviceEvents } from '../lib/phone/deviceEvents';
import { pointValue } from './pointValue';

type RandomRewardType = 'webview' | 'high5' | 'article';

declare module '../lib/phone/deviceEvents' {
  interface DeviceEvents extends Record<`RandomReward.changed.${RandomRewardType}`, number> {}
}

const usualAverage = 10;
const values = new Map<RandomRewardType, number>();

/** Points that differ each time, around a set average. */
export const RandomReward = {
  /** What the next reward of this type pays. */
  currentValue(type: RandomRewardType): number {
    const value = values.get(type) ?? draw(type);
    values.set(type, value);
    return value;
  },

  /** Draws the next value. */
  refresh(type: RandomRewardType) {
    RandomReward.set(type, draw(type));
  },

  set(type: RandomRewardType, value: number) {
    values.set(type, value);
    deviceEvents.send(`RandomReward.changed.${type}`, value);
  },

  /** Answers with what ends the listening. */
  onChange: (type: RandomRewardType, listener: (value: number) => void) =>
    deviceEvents.listen(`RandomReward.changed.${type}`, listener),

  /** A whole number from 1 to the cap. The lowest of several draws keeps the average with a high cap. */
  rand(average: number, cap = 2 * average): number {
    const draws = Array.from({ length: Math.round(cap / average) - 1 }, Math.random);
    return Math.round(Math.min(...draws) * cap) || 1;
  },
};

const draw = (type: RandomRewardType) =>
  RandomReward.rand(pointValue(`random_reward_avg_${type}`) || usualAverage);
