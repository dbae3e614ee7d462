import { Debug } from '../Debug';
import { Lib } from '../Lib';
import { noResponseText } from '../server/response';
import { VersionCompare } from './VersionCompare';

/** Checks whether the app should or must be updated. Once true, a result stays true until the restart. */
export const AppVersionHelper = {
  appVersionTooOld: false,

  isBelowMinVersion(): boolean {
    AppVersionHelper.appVersionTooOld ||= isBelowMinimum();
    return AppVersionHelper.appVersionTooOld;
  },

  /** Opens the app's store page. Its address comes with the edition's record, which may not be loaded yet. */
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
