import { Lib } from '../lib/Lib';
import { canDeliverGear } from './canDeliverGear';

/** Whether members can get gear: this edition has some, and it can be delivered. */
export const offersGear = () => Lib.Feature.isAvailable('gear') && canDeliverGear();
