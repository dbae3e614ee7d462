import { Lib } from '../../lib/Lib';
import { Page } from '../../ui/Page';
import type { OfferViewProps } from './OfferView';

/** The screen of one offer. */
export const OfferDetailView = (props: OfferViewProps) => (
  <Page>
    <Lib.Orbexa.OfferView {...props} />
  </Page>
);
