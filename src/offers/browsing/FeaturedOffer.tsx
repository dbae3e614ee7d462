import { Lib } from '../../lib/Lib';
import { OfferDetailView } from './OfferDetailView';
import type { OfferViewProps } from './OfferView';

/** A tile among others; opened by itself it is a screen. */
export const FeaturedOffer = (props: OfferViewProps) =>
  props.featured ? <Lib.Orbexa.OfferView {...props} /> : <OfferDetailView {...props} />;
