import { TileList } from '../tiles/TileList';
import { Page } from '../ui/Page';

/** What tells this phone and this account apart, for those who ask support. */
export const MyProfile = () => (
  <Page testID="MyProfile">
    <TileList tiles={['app_details']} source="MyProfile" />
  </Page>
);
