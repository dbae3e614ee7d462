import { handles } from '../lib/handles';
import { inTime } from '../lib/inTime';
import { Lib } from '../lib/Lib';
import { Store } from '../lib/Store';
import { TestMode } from '../lib/TestMode';
import { Trigger } from '../lib/Trigger';
import { ConfigManager } from '../platform/configManager';

declare module '../lib/handles' {
  interface Handles {
    /** Hosts that a developer has switched to. */
    sevrinHost?: string;
    orbexaHost?: string;
    gatewayHost?: string;
    surveyHost?: string;
    prereleaseMode?: boolean;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    teamColors: string;
    sevrinHost: string;
    orbexaHost: string;
    gatewayHost: string;
    surveyHost: string;
    prereleaseMode: boolean;
  }
}

const storePatience = 5000;

const developerHosts = ['sevrinHost', 'orbexaHost', 'gatewayHost', 'surveyHost'] as const;

/** Everything that must happen before the first screen, each step as soon as it can. */
export async function startUp() {
  restoreServers();
  Trigger.on('Member.set', 'startUp.leaveServers', leaveServers);
  if (!(await Lib.Lifecycle.appInit())) return;
  // Browser tests let its days pass.
  if (TestMode.testing) Object.assign(globalThis, { persona: Lib.Persona });
  const edition = Lib.Program.init();
  restoreColors();
  edition.then(restoreColors);
  // An iPhone release that the store lacks goes without the setup, and has another home.
  const storeCheck = Lib.Feature.checkIOSLive();
  if (Lib.Build.isIOS()) await inTime(storeCheck, storePatience);

  await Lib.Lifecycle.appBootstrap();
  ConfigManager.environmentIsReady();
  Lib.Prize.init();
  Lib.FullStory.init();
  Lib.Orbexa.Network.init();
  Lib.Lifecycle.appLaunch();
}

/** What a developer has switched to in an earlier run holds from the first request on. */
function restoreServers() {
  for (const host of developerHosts) handles[host] = Store.get(host, '');
  handles.prereleaseMode = Store.get('prereleaseMode', false);
}

/** Who is no developer any more has no menu to switch back in. */
function leaveServers() {
  if (Lib.Member.isDeveloper()) return;
  for (const name of [...developerHosts, 'prereleaseMode'] as const) {
    // It comes with each record of every member, and few have switched anything.
    if (!handles[name]) continue;
    delete handles[name];
    Store.rm(name);
  }
}

/** What the member has chosen in an earlier run. Runs again with the server's edition. */
function restoreColors() {
  const teamColors = Store.get('teamColors', '');
  if (teamColors && Lib.Program.isUniversal()) Lib.Program.current.colors = teamColors;
}
