import { Debug } from '../../lib/Debug';
import { daysAgo } from '../../lib/days';
import { handles } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { limit } from '../../lib/limit';
import { TestMode } from '../../lib/TestMode';
import { TimeHelper } from '../../lib/TimeHelper';
import type { AppSession, InstalledApp } from '../../offers/upcoming';
import { OptionsModal } from '../../ui/OptionsModal';

const delay = 1500;

/** Reminds the member of an app that should be in use at the moment. */
export const remindOfAppSession = limit(5000, 'first and latest', () => {
  setTimeout(check, delay);
});

function check() {
  const session = Lib.Orbexa?.Usage.app_session_active();
  const reason = reasonForSilence(session);
  if (reason) Debug.log('global:toolbar', `updateAppSession: ${reason}`);
  else if (session?.installed_app) show(session, session.installed_app);
}

function reasonForSilence(session?: AppSession) {
  const app = session?.installed_app;
  const offers = Lib.Orbexa;
  if (!app || !offers) return 'no installedApp on appSession';
  if (Lib.Member.isOnboarding()) return 'member is onboarding';
  if (Lib.Build.isAndroid() && !Lib.Device.info.usage_enabled) return 'usage not enabled';
  if (!offers.Usage.canToday(app.offer)) return 'daily usage met';
  if (offers.Network.isInactive(app.offer)) return 'app was uninstalled';
  if (handles.skipAppSessionHeaderDisplayFor === session.installed_app_id) {
    handles.skipAppSessionHeaderDisplayFor = undefined;
    offers.Usage.delete_app_session();
    return 'skipAppSessionHeaderDisplayFor';
  }
  if (app.completed_at) return 'app is completed';
  return Lib.Modals.visible() && 'another modal is visible';
}

function show(session: AppSession, app: InstalledApp) {
  const deleteSession = () => Lib.Orbexa?.Usage.delete_app_session(session.id);
  const cancel = { text: 'Cancel', theme: 'red', buttonType: 'red', onPress: deleteSession };
  const resume = {
    text: 'Resume',
    theme: 'blue',
    buttonType: 'blue',
    // The session that is shown goes first, so that the new one stays.
    onPress() {
      deleteSession();
      launchApp(app);
    },
  };
  Lib.Modals.component(
    <OptionsModal
      isSmall
      title="App usage in progress"
      icon={app.offer?.icon ?? ''}
      subtitle={`You should be using ${app.offer?.title} until ${momentText(session.target_end_at)}.`}
      options={Lib.Orbexa?.Usage.can_cancel_app_session() ? [cancel, resume] : [resume]}
    />,
  );
}

const launchApp = limit(1000, 'first until quiet', ({ offer }: InstalledApp) => {
  const offers = Lib.Orbexa;
  if (!offers) return;
  const app = offers.Install.forOffer(offer);
  offers.Install.opened(app);
  if (app && TestMode.testing) offers.Usage.add_daily_usage(app, 300);
  else if (app?.ongoing_usage_unlocked && offers.Usage.canToday(offer)) {
    offers.Usage.use(offer, app);
  } else offers.Network.openOfferApp(offer);
});

/** "today at 3:05 PM" */
function momentText(time?: string) {
  const moment = new Date(time ?? Date.now());
  const day = TimeHelper.str_date(moment);
  const words = new Map([
    [daysAgo(0), 'today'],
    [daysAgo(-1), 'tomorrow'],
  ]);
  const clock = moment.toLocaleTimeString('en-US', { hour: 'numeric', minute: '2-digit' });
  return `${words.get(day) ?? TimeHelper.date5(moment)} at ${clock}`;
}
