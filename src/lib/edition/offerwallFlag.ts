import { offerwall } from '../../platform/offerwall';
import { Lib } from '../Lib';

/** Whether the member has the offerwall: "visible", "disabled" or "hidden", as it is until one is bound. */
export const offerwallFlag = () =>
  offerwall.isBound ? Lib.Mentorix.getFeatureFlagValue('ad_joe_tile') : 'hidden';
