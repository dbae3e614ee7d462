import { Lib } from '../../lib/Lib';
import type { Activity } from '../../lib/records/ActivityModel';
import type { InstalledAppModel } from '../../lib/records/InstalledAppModel';

/** The installed app of an activity. Active installs come before inactive ones. */
export function installedAppOf({
  app_id,
}: Pick<Activity, 'app_id'>): InstalledAppModel | undefined {
  const { installedApps, inactiveApps } = Lib.Orbexa.Network;
  return [...installedApps, ...inactiveApps].find(
    ({ bundle }) => bundle !== null && String(bundle) === app_id,
  );
}
