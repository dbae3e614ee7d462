import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import type { Offer } from '../lib/records/OfferModel';

/** Closes the screen of an offer, if it is still in front. Never closes screens of the onboarding. */
export function leaveOffer(offer?: Offer | null) {
  const { name = '', params = {} } = Lib.Router.getNavStack().at(-1) ?? {};
  const shown = (params.offer as Offer | undefined)?.id ?? params.offer_id;
  const isThere = /^offer/.test(name) && String(shown) === String(offer?.id);
  if (isThere && !handles.onboarding) Lib.Router.back();
}
