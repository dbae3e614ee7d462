import { Page } from '../ui/Page';
import { TileList } from '../ui/tiles/TileList';

/** The IDs of the phone and the account, which support asks for. */
export const MyProfile = () => (
  <Page testID="MyProfile">
    <TileList tiles={['app_details']} source="MyProfile" />
  </Page>
);
