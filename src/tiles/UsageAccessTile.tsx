import { Lib } from '../lib/Lib';
import { useRedraw } from '../lib/useRedraw';
import { useNeedsUsageAccess } from '../offers/activities/useNeedsUsageAccess';
import { HomeFeedEmptyTile } from './HomeFeedEmptyTile';

/** Asks who has installed apps to let us see their use, which earns points. */
export function UsageAccessTile() {
  const isNeeded = useNeedsUsageAccess();
  useRedraw('OrbexaNetwork.getInstalledApps.complete');
  if (!isNeeded || Lib.Build.isIOS() || !Lib.CheckPoints.has_installed_apps())
    return <HomeFeedEmptyTile />;
  return <Lib.RequestUsageStatsPermissions />;
}
