import { Store, type StoreKey } from '../Store';
import { Trigger } from '../Trigger';
import { isOlderThan } from './isOlderThan';

/**
 * Notes that count for a single day stay for a month. The older ones go when the start is over. `keys` finds
 * the `year`, the `month` and the `day` in their keys, `fits` spares what only has such a name.
 */
export function forgetOldDays(keys: RegExp, fits: (value: unknown) => boolean = () => true) {
  const isOld = (key: StoreKey) => {
    const { year, month, day } = keys.exec(key)?.groups ?? {};
    return day !== undefined && isOlderThan(`${year}-${month}-${day}`, 30);
  };
  const forget = () => {
    for (const key of Store.keys().filter(isOld)) {
      if (Store.get(key, fits) !== undefined) Store.rm(key);
    }
  };
  Trigger.once('App.launch', `forgetOldDays ${keys}`, () => setTimeout(forget, afterStart));
}

const afterStart = 10_000;
