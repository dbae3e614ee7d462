import { Theme } from '../account/Theme';
import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { RemoteService } from '../lib/RemoteService';
import { Store } from '../lib/Store';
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

const developerHosts = ['sevrinHost', 'orbexaHost', 'gatewayHost', 'surveyHost'] as const;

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
  const teamColors = Store.get('teamColors', '');
  if (teamColors && Lib.Program.isUniversal()) Lib.Program.current.colors = teamColors;
  for (const host of developerHosts) handles[host] = Store.get(host, '');
  handles.prereleaseMode = Store.get('prereleaseMode', false);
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
