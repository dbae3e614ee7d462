import { useState } from 'react';
import { Lib } from '../../lib/Lib';
import { useTrigger } from '../../lib/rendering/useTrigger';

/**
 * Returns whether the member still has to grant usage access, which tells the app how long other apps are used.
 */
export function useNeedsUsageAccess(): boolean {
  const [isNeeded, setNeeded] = useState(false);
  const check = async () => setNeeded(await Lib.AppUsage.needPermission());
  useTrigger(['App.resume', 'Points.earned'], check, { startNow: true });
  return isNeeded;
}
