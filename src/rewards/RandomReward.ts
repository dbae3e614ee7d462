import { deviceEvents } from '../lib/phone/deviceEvents';
import { pointValue } from './pointValue';

type RandomRewardType = 'webview' | 'high5' | 'article';

declare module '../lib/phone/deviceEvents' {
  interface DeviceEvents extends Record<`RandomReward.changed.${RandomRewardType}`, number> {}
}

const usualAverage = 10;
const values = new Map<RandomRewardType, number>();

/** Random points around an average that the settings define. */
export const RandomReward = {
  /** Returns the points of the next reward of this type. */
  currentValue(type: RandomRewardType): number {
    const value = values.get(type) ?? nextValue(type);
    values.set(type, value);
    return value;
  },

  /** Draws the points of the next reward. */
  refresh(type: RandomRewardType) {
    RandomReward.set(type, nextValue(type));
  },

  set(type: RandomRewardType, value: number) {
    values.set(type, value);
    deviceEvents.send(`RandomReward.changed.${type}`, value);
  },

  /** Returns a function that removes the listener. */
  onChange: (type: RandomRewardType, listener: (value: number) => void) =>
    deviceEvents.listen(`RandomReward.changed.${type}`, listener),

  /** Returns a whole number from 1 to the cap. With a high cap, the lowest of several draws keeps the average. */
  rand(average: number, cap = 2 * average): number {
    const draws = Array.from({ length: Math.round(cap / average) - 1 }, Math.random);
    return Math.round(Math.min(...draws) * cap) || 1;
  },
};

const nextValue = (type: RandomRewardType) =>
  RandomReward.rand(pointValue(`random_reward_avg_${type}`) || usualAverage);
