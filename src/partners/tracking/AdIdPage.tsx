import { Lib } from '../../lib/Lib';
import { Page } from '../../ui/Page';

/** Stands in for a screen of apps that can't show without the advertising id. */
export const AdIdPage = () => (
  <Page>
    <Lib.AdIdAd />
    <Lib.TurnOnAdTracking />
  </Page>
);
