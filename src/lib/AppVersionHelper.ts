import { Debug } from './Debug';
import { Lib } from './Lib';
import { VersionCompare } from './VersionCompare';

/** The versions that the runtime configuration announces. */
interface PublishedVersions {
  min_version?: string;
  current_version?: string;
}

/** Whether the member should update the app, or has to. Once true it stays so for the run. */
export const AppVersionHelper = {
  appVersionTooOld: false,
  belowCurrentVersion: false,

  isBelowMinVersion(): boolean {
    AppVersionHelper.appVersionTooOld ||= isOlderThan('min_version');
    return AppVersionHelper.appVersionTooOld;
  },

  sendToUpdate() {
    const page = Lib.Program.app_store_url();
    if (page) Lib.LinkingHelper.open(page);
  },
};

function isOlderThan(which: keyof PublishedVersions) {
  const versions = Lib.Config.val<PublishedVersions>('mobile_app');
  const published = versions?.[which];
  if (!published) return false;
  Debug.log('app:version', '_versionCompare:version+buildVersion', published, Lib.Build.version());
  return VersionCompare(Lib.Build.version(), published) < 0;
}
