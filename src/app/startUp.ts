import { Theme } from '../account/Theme';
import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { RemoteService } from '../lib/RemoteService';
import type { StoredValues } from '../lib/Store';
import { Store } from '../lib/Store';
import { ConfigManager } from '../platform/configManager';

declare module '../lib/handles' {
  interface Handles {
    /** Hosts that a developer has switched to. */
    sevrinHost?: string | null;
    orbexaHost?: string | null;
    gatewayHost?: string | null;
    surveyHost?: string | null;
    prereleaseMode?: unknown;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    teamColors: string;
    sevrinHost: string | null;
    orbexaHost: string | null;
    gatewayHost: string | null;
    surveyHost: string | null;
    prereleaseMode: unknown;
  }
}

const developerSettings = [
  'sevrinHost',
  'orbexaHost',
  'gatewayHost',
  'surveyHost',
  'prereleaseMode',
] as const satisfies (keyof StoredValues)[];

/** Everything that must happen before the first screen, each step as soon as it can. */
export async function startUp() {
  if (!(await Lib.Lifecycle.appInit())) return;
  const edition = Lib.Program.init();
  restoreChoices();
  edition.then(restoreChoices);

  await Lib.Lifecycle.appBootstrap();
  ConfigManager.environmentIsReady();
  Lib.Prize?.init();
  Lib.Recruit?.init();
  Theme.set();
  Lib.FullStory.init();
  Lib.Orbexa?.Network.init();
  Lib.Lifecycle.appLaunch();
}

/** What the member and developers chose in an earlier run. Runs again with the server's edition. */
function restoreChoices() {
  const teamColors = Store.get('teamColors');
  if (teamColors && Lib.Program.isUniversal()) Lib.Program.current.colors = teamColors;
  for (const name of developerSettings) Object.assign(handles, { [name]: Store.get(name) });
  if (!Lib.Member.isDeveloper()) return;
  if (handles.orbexaHost) switchOffersToStaging();
  if (handles.gatewayHost) switchGatewayToStaging();
}

const platform = () => ({
  platform: Lib.Build.platform(),
  platform_version: Lib.Device.info.platform_version,
});

function switchOffersToStaging() {
  const { Orbexa, Build, Member } = Lib;
  if (!Orbexa) return;
  const member = Member.current;
  Orbexa.Network.remote = new RemoteService(`${Build.get('ORBEXA_STAGING_HOST')}/api`, {
    api_key: Build.get('ORBEXA_STAGING_API_KEY'),
    ...platform(),
    advertising_id: Lib.AdTracking.adId(),
    uid: member.player_id,
    league: Lib.Program.league(),
    program_id: member.program_id,
    program_slug: Build.get('PROGRAM_ID'),
    player_id: member.player_id,
    member_id: member.id,
    member_guid: member.guid,
    developer: Member.isDeveloper(),
    build_version: Build.version(),
  });
}

function switchGatewayToStaging() {
  const { Orbexa, Build } = Lib;
  if (!Orbexa) return;
  Orbexa.Install.remote = new RemoteService(`${Build.get('GATEWAY_STAGING_HOST')}/api`, {
    api_key: Build.get('GATEWAY_STAGING_API_KEY'),
    ...platform(),
  });
}
