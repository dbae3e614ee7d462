/*
 * Cuts a list into chunks of two with `Util.chunk`.
 */
import { Util } from './Util';

export const ArrayHelper = {
  pairArray: <Item>(list: readonly Item[]) => Util.chunk(list, 2),
};
