import { Store, type StoreKey } from '../Store';
import { Trigger } from '../Trigger';
import { isOlderThan } from './isOlderThan';

/**
 * Deletes stored values that belong to a single day after a month, once the app has started. `keys` matches
 * the `year`, `month` and `day` in their keys. `check` excludes other values with similar keys.
 */
export function forgetOldDays(keys: RegExp, check: (value: unknown) => boolean = () => true) {
  const isOld = (key: StoreKey) => {
    const { year, month, day } = keys.exec(key)?.groups ?? {};
    return day !== undefined && isOlderThan(`${year}-${month}-${day}`, 30);
  };
  const forget = () => {
    for (const key of Store.keys().filter(isOld)) {
      if (Store.get(key, check) !== undefined) Store.rm(key);
    }
  };
  Trigger.once('App.launch', `forgetOldDays ${keys}`, () => setTimeout(forget, afterStart));
}

const afterStart = 10_000;
