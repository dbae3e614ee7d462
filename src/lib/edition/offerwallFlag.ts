import { offerwall } from '../../platform/offerwall';
import { Lib } from '../Lib';

/** Whether the offerwall is "visible", "disabled" or "hidden". Without a partner's SDK it is hidden. */
export const offerwallFlag = () =>
  offerwall.isIncluded ? Lib.Mentorix.getFeatureFlagValue('ad_joe_tile') : 'hidden';
