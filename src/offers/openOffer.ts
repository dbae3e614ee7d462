import { Lib } from '../lib/Lib';
import type { Offer } from '../lib/records/OfferModel';

/** Opens the screen of an offer that the member pressed in a list. */
export function openOffer(offer: Offer, type: 'offer' | 'fill_image' | 'installed' = 'offer') {
  const { id, display_title } = offer;
  Lib.Event.track('orbexa_icon_pressed', { id, type, k1: display_title });
  Lib.Router.goto('offers/detail', { offer });
}
