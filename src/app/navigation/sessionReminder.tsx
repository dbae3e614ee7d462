import { Debug } from '../../lib/Debug';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { limit } from '../../lib/limit';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import type { AppSession } from '../../lib/records/offerRecords';
import { Store } from '../../lib/Store';
import { TimeHelper } from '../../lib/time/TimeHelper';
import { launchInstalledApp } from '../../offers/launchInstalledApp';
import { usageToday } from '../../offers/usageToday';
import { OptionsModal } from '../../ui/OptionsModal';

const delay = 1500;

/** Reminds the member of an app that they should be using now. */
export const remindOfAppSession = limit(5000, 'first and latest', () => {
  setTimeout(check, delay);
});

function check() {
  const session = Lib.InstallUsage.app_session_active();
  const reason = reasonForSilence(session);
  if (reason) Debug.log('global:toolbar', `updateAppSession: ${reason}`);
  else if (session?.installed_app) show(session, session.installed_app);
}

function reasonForSilence(session?: AppSession) {
  const app = session?.installed_app;
  if (!app) return 'no installedApp on appSession';
  if (Lib.Member.isOnboarding()) return 'member is onboarding';
  // The member has the app open, or was just told to open it. The use ends when they return.
  if (Store.get('app/usage', {}).started_at) return 'the app is in use';
  if (Lib.Build.isAndroid() && !Lib.Device.info.usage_enabled) return 'usage not enabled';
  // The phone knows that the use is complete before the server does.
  if (usageToday(app).percent >= 100) return 'daily usage met';
  if (Lib.Orbexa.Network.isInactive(app.offer)) return 'app was uninstalled';
  if (handles.skipAppSessionHeaderDisplayFor === session.installed_app_id) {
    handles.skipAppSessionHeaderDisplayFor = undefined;
    Lib.InstallUsage.delete_app_session(session.id);
    return 'skipAppSessionHeaderDisplayFor';
  }
  if (app.completed_at) return 'app is completed';
  return Lib.Modals.visible() && 'another modal is visible';
}

function show(session: AppSession, app: InstalledApp) {
  const deleteSession = () => Lib.InstallUsage.delete_app_session(session.id);
  const cancel = { text: 'Cancel', theme: 'red', buttonType: 'red', onPress: deleteSession };
  const resume = {
    text: 'Resume',
    theme: 'blue',
    buttonType: 'blue',
    // The old session is deleted first, otherwise the new one would be.
    onPress() {
      deleteSession();
      launchInstalledApp(Lib.Orbexa.Install.forOffer(app.offer) ?? app);
    },
  };
  Lib.Modals.component(
    <OptionsModal
      isSmall
      title="App usage in progress"
      icon={app.offer?.icon ?? ''}
      subtitle={`You should be using ${app.offer?.display_title} until ${TimeHelper.calendar(session.target_end_at)}.`}
      options={Lib.InstallUsage.can_cancel_app_session() ? [cancel, resume] : [resume]}
    />,
  );
}
