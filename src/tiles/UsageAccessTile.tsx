import { Lib } from '../lib/Lib';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { useAsksForUsageAccess } from './useAsksForUsageAccess';

/** Asks who has installed apps to let us see their use, which earns points. */
export const UsageAccessTile = () =>
  useAsksForUsageAccess() ? <Lib.RequestUsageStatsPermissions /> : <HomeFeedEmptyTile />;
