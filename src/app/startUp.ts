import { checkSwitchedServers } from '../account/developers';
import { TestMode } from '../lib/edition/TestMode';
import { Lib } from '../lib/Lib';
import { attempt } from '../lib/report';
import { Store } from '../lib/Store';
import { restoreServers } from '../lib/server/servers';
import { withTimeout } from '../lib/time/withTimeout';
import { ConfigManager } from '../platform/configManager';

declare module '../lib/Store' {
  interface StoredValues {
    teamColors: string;
  }
}

const storeTimeout = 5000;

/** Runs all steps that must happen before the first screen. */
export async function startUp() {
  restoreServers();
  if (!(await Lib.Lifecycle.appInit())) return;
  // Browser tests use this object to simulate days.
  if (TestMode.testing) Object.assign(globalThis, { persona: Lib.Persona });
  const edition = Lib.Program.init();
  restoreColors();
  edition.then(restoreColors);
  // An iOS version that isn't in the App Store yet has no setup and another home.
  const storeCheck = Lib.Feature.checkIOSLive();
  if (Lib.Build.isIOS() && !Lib.Feature.iosIsLive) await withTimeout(storeCheck, storeTimeout);

  await Lib.Lifecycle.appBootstrap();
  attempt(checkSwitchedServers);
  attempt(ConfigManager.environmentIsReady);
  attempt(Lib.Prize.init);
  attempt(Lib.FullStory.init);
  attempt(Lib.Orbexa.Network.init);
  Lib.Lifecycle.appLaunch();
}

/** Restores the colours of the team that the member has chosen. */
function restoreColors() {
  const teamColors = Store.get('teamColors', '');
  if (teamColors && Lib.Program.isUniversal()) Lib.Program.current.colors = teamColors;
}
