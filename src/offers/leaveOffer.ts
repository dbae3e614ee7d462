import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import type { Offer } from '../lib/records/OfferModel';

/** Goes back from the screen of an offer. Who is elsewhere by now, or in their first steps, stays there. */
export function leaveOffer(offer?: Offer | null) {
  const { name = '', params = {} } = Lib.Router.getNavStack().at(-1) ?? {};
  const shown = (params.offer as Offer | undefined)?.id ?? params.offer_id;
  const isThere = /^offer/.test(name) && String(shown) === String(offer?.id);
  if (isThere && !handles.onboarding) Lib.Router.back();
}
