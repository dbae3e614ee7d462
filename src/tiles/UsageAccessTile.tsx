import { Lib } from '../lib/Lib';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { useAsksForUsageAccess } from './useAsksForUsageAccess';

/** Asks members with installed apps for usage access, which they need to earn points. */
export const UsageAccessTile = () =>
  useAsksForUsageAccess() ? <Lib.RequestUsageStatsPermissions /> : <HomeFeedEmptyTile />;
