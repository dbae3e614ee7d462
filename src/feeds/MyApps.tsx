import { useViewed } from '../lib/tracking/useViewed';
import { TileList } from '../ui/tiles/TileList';
import { HomeFeed } from './HomeFeed';

interface Props {
  /** Where the member comes from. */
  source?: string;
  /** Given where it is a screen of its own. Among other things it brings no page. */
  navigation?: object;
}

/** The member's apps: those on their way, those on the phone, and those that are gone. */
export function MyApps({ source = '', navigation }: Props) {
  useViewed('my_apps_viewed', { source });
  const list = (
    <TileList tiles={['installing_apps', 'my_apps_2', 'my_uninstalled_apps']} source="MyApps2" />
  );
  return navigation ? <HomeFeed testID="MyApps2">{list}</HomeFeed> : list;
}
