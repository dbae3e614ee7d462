import { Lib } from '../Lib';
import { Store } from '../Store';
import { Throttle } from '../Throttle';
import { Util } from '../Util';

export interface Variant {
  /** How many shares of all members get it. */
  weight: number;
  value: string;
}

type Variants = readonly [Variant, ...Variant[]];

declare module '../Store' {
  interface StoredValues {
    [test: `test_${string}`]: string;
  }
}

/** Experiments: members get one variant by lot and keep it. */
export const ABTest = {
  run(test: string, variants: Variants): string {
    const assigned = ABTest.assigned(test, variants);
    if (assigned) return assigned;
    const value = ABTest.assign(test, variants);
    ABTest.track_event(test, value);
    return value;
  },

  /** The member's variant, if any. After a reinstall the servers still know the events of it. */
  assigned(test: string, variants: Variants): string | undefined {
    const met = variants.find(({ value }) =>
      Lib.Targeting.has_fired_event(`test_${test}_${value}`),
    );
    return Store.get(`test_${test}`, '') || met?.value;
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
