import { Debug } from '../Debug';
import { Lib } from '../Lib';
import { noResponseText } from '../server/response';
import { VersionCompare } from './VersionCompare';

/** Whether the member should update the app, or has to. Once true it stays so for the run. */
export const AppVersionHelper = {
  appVersionTooOld: false,

  isBelowMinVersion(): boolean {
    AppVersionHelper.appVersionTooOld ||= isBelowMinimum();
    return AppVersionHelper.appVersionTooOld;
  },

  /** Opens the app's page in the store. The edition's record, which names it, may still have to come. */
  async sendToUpdate() {
    const { LinkingHelper, Modals, Program } = Lib;
    if (!Program.app_store_url()) await Program.load();
    const page = Program.app_store_url();
    if (page) LinkingHelper.open(page);
    else Modals.alert(noResponseText, 'Sorry');
  },
};

function isBelowMinimum() {
  const minimum = Lib.Config.val<{ min_version?: string }>('mobile_app')?.min_version;
  if (!minimum) return false;
  Debug.log('app:version', '_versionCompare:version+buildVersion', minimum, Lib.Build.version());
  return VersionCompare(Lib.Build.version(), minimum) < 0;
}
