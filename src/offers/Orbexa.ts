import { Lib, type Loaded, provide } from '../lib/Lib';
import { onAccountSwitch } from '../lib/onAccountSwitch';
import { Trigger } from '../lib/Trigger';
import { orbexa } from './services';

/** The services of the offer network, for example `Lib.Orbexa.Network`. */
export const Orbexa = {} as Loaded<typeof orbexa>;
provide(orbexa, Orbexa);

// These events refresh the data of the offer network.
const refresh = () => {
  if (Lib.Member.ready()) Orbexa.Network.refresh_cache();
};
Trigger.on(
  [
    'App.resume',
    'advertising_id.changed',
    'Orbexa.install_created',
    'Pusher.new_installed_app',
    'Pusher.installed_app_confirmed',
    'Pusher.orbexa_challenge_completed',
    'Pusher.orbexa_bonuses_updated',
  ],
  'OrbexaNetwork.refresh_cache',
  refresh,
);
const checkUse = () => {
  if (Orbexa.Install.usable().length) Orbexa.Install.get_total_usage();
};
Trigger.on(['App.launch', 'App.resume'], 'InstalledApp.untracked_sessions', checkUse);
Trigger.on('OrbexaNetwork.getInstalledApps.complete', 'InstalledApp.untracked_sessions', () => {
  // Until the apps have loaded, each check requests them. After a failure, this would never end.
  if (Orbexa.Network.hasLists) checkUse();
});
Trigger.on(
  ['Redemption.redeemed', 'skipped_initial_redemption', 'Pusher.onboarding_step_completed'],
  'OXChallenge.reset',
  () => Orbexa.Challenge.reset(),
);
onAccountSwitch('Orbexa.forget', () => {
  Orbexa.Network.forget();
  Orbexa.Challenge.forget();
  Lib.InstallUsage.forget();
  refresh();
});
