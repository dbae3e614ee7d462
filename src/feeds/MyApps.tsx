import { useViewed } from '../lib/tracking/useViewed';
import { TileList } from '../ui/tiles/TileList';
import { HomeFeed } from './HomeFeed';

interface Props {
  /** The screen that opened this one, for tracking. */
  source?: string;
  /** Set if this is a screen of its own. Otherwise, it is part of a page. */
  navigation?: object;
}

/** The member's apps: pending, installed and uninstalled ones. */
export function MyApps({ source = '', navigation }: Props) {
  useViewed('my_apps_viewed', { source });
  const list = (
    <TileList tiles={['installing_apps', 'my_apps_2', 'my_uninstalled_apps']} source="MyApps2" />
  );
  return navigation ? <HomeFeed testID="MyApps2">{list}</HomeFeed> : list;
}
