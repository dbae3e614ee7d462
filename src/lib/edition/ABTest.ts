import { Lib } from '../Lib';
import { Store } from '../Store';
import { Throttle } from '../Throttle';
import { Util } from '../Util';

export interface Variant {
  /** The variant's share of members, relative to the weights of the others. */
  weight: number;
  value: string;
}

type Variants = readonly [Variant, ...Variant[]];

declare module '../Store' {
  interface StoredValues {
    [test: `test_${string}`]: string;
  }
}

/** A/B tests: each member gets a random variant and keeps it. */
export const ABTest = {
  run(test: string, variants: Variants): string {
    const assigned = ABTest.assigned(test, variants);
    if (assigned) return assigned;
    const value = ABTest.assign(test, variants);
    ABTest.track_event(test, value);
    return value;
  },

  /** Returns the member's variant, if any. After a reinstall, it is found by the event that reported it. */
  assigned(test: string, variants: Variants): string | undefined {
    const reported = variants.find(({ value }) =>
      Lib.Targeting.has_fired_event(`test_${test}_${value}`),
    );
    return Store.get(`test_${test}`, '') || reported?.value;
  },

  assign(test: string, variants: Variants): string {
    const pool = variants.flatMap(({ weight, value }) => Array<string>(weight).fill(value));
    const value = pool[Util.rand(pool.length)] ?? variants[0].value;
    Store.set(`test_${test}`, value);
    return value;
  },

  track_event(test: string, value: string) {
    Throttle.once(`test_${test}_event`, () => {
      Lib.Event.track(`test_${test}`);
      Lib.Event.track(`test_${test}_${value}`);
    });
  },
};
