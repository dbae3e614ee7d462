import { Lib } from '../lib/Lib';
import { useNeedsUsageAccess } from '../offers/activities/useNeedsUsageAccess';

/** Whether the member has apps that earn nothing until we may see their use. */
export function useAsksForUsageAccess(): boolean {
  const isNeeded = useNeedsUsageAccess();
  return isNeeded && !Lib.Build.isIOS() && Lib.CheckPoints.has_installed_apps();
}
