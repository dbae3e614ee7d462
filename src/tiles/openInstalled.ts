import { Lib } from '../lib/Lib';
import type { Offer } from '../lib/OfferModel';

/** Opens the screen of an app that was pressed among the member's own. */
export function openInstalled(offer: Offer) {
  const { id, display_title } = offer;
  Lib.Event.track('orbexa_icon_pressed', { id, type: 'installed', k1: display_title });
  Lib.Router.goto('offers/detail', { offer });
}
