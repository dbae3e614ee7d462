import { Lib } from '../lib/Lib';
import { useNeedsUsageAccess } from '../offers/activities/useNeedsUsageAccess';

/** Returns whether the member has apps that earn nothing until the app has usage access. */
export function useAsksForUsageAccess(): boolean {
  const isNeeded = useNeedsUsageAccess();
  return isNeeded && !Lib.Build.isIOS() && Lib.CheckPoints.has_installed_apps();
}
