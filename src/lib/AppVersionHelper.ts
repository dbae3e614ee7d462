import { Debug } from './Debug';
import { Lib } from './Lib';
import { VersionCompare } from './VersionCompare';

/** Whether the member should update the app, or has to. Once true it stays so for the run. */
export const AppVersionHelper = {
  appVersionTooOld: false,

  isBelowMinVersion(): boolean {
    AppVersionHelper.appVersionTooOld ||= isBelowMinimum();
    return AppVersionHelper.appVersionTooOld;
  },

  sendToUpdate() {
    const page = Lib.Program.app_store_url();
    if (page) Lib.LinkingHelper.open(page);
  },
};

function isBelowMinimum() {
  const minimum = Lib.Config.val<{ min_version?: string }>('mobile_app')?.min_version;
  if (!minimum) return false;
  Debug.log('app:version', '_versionCompare:version+buildVersion', minimum, Lib.Build.version());
  return VersionCompare(Lib.Build.version(), minimum) < 0;
}
