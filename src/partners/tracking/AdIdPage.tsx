import { Lib } from '../../lib/Lib';
import { Page } from '../../ui/Page';

/** Replaces screens with offers while the phone hides its advertising id. */
export const AdIdPage = () => (
  <Page>
    <Lib.AdIdAd />
    <Lib.TurnOnAdTracking />
  </Page>
);
