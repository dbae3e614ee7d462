import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { RemoteService } from '../lib/server/RemoteService';

const phone = () => ({
  platform: Lib.Build.platform(),
  platform_version: Lib.Device.info.platform_version,
});

/** The host of the test servers, if a developer has switched to them. */
const stagingHost = (name: 'orbexaHost' | 'gatewayHost') =>
  Lib.Member.isDeveloper() ? handles[name] : undefined;

/** The client of the offer network. */
export const offerClient = () =>
  new RemoteService(
    () => addressOf(stagingHost('orbexaHost')) ?? Lib.Build.remote('orbexa', 'api'),
    () => {
      const { id, guid, player_id, program_id } = Lib.Member.current;
      return {
        api_key: Lib.Build.get(
          stagingHost('orbexaHost') ? 'ORBEXA_STAGING_API_KEY' : 'ORBEXA_API_KEY',
        ),
        ...phone(),
        advertising_id: Lib.AdTracking.adId(),
        uid: player_id,
        league: Lib.Program.league(),
        program_id,
        program_slug: Lib.Build.get('PROGRAM_ID'),
        player_id,
        member_id: id,
        member_guid: guid,
        developer: Lib.Member.isDeveloper(),
        build_version: Lib.Build.version(),
      };
    },
  );

/** The client of the install gateway, which lists the member's apps. */
export const gatewayClient = () =>
  new RemoteService(
    () => addressOf(stagingHost('gatewayHost')) ?? Lib.Build.remote('gateway', 'api'),
    () => ({
      api_key: Lib.Build.get(
        stagingHost('gatewayHost') ? 'GATEWAY_STAGING_API_KEY' : 'GATEWAY_API_KEY',
      ),
      ...phone(),
    }),
  );

const addressOf = (host?: string) => (host ? `${host}/api` : undefined);
