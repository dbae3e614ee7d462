import { Lib } from '../../lib/Lib';
import { OfferDetailView } from './OfferDetailView';
import type { OfferViewProps } from './OfferView';

/** The featured offer, as a tile or as a screen. */
export const FeaturedOffer = (props: OfferViewProps) =>
  props.featured ? <Lib.Orbexa.OfferView {...props} /> : <OfferDetailView {...props} />;
