import { Page } from '../ui/Page';
import { TileList } from '../ui/tiles/TileList';

/** What tells this phone and this account apart, for those who ask support. */
export const MyProfile = () => (
  <Page testID="MyProfile">
    <TileList tiles={['app_details']} source="MyProfile" />
  </Page>
);
