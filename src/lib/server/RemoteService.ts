import { Lib } from '../Lib';
import { addQuery } from './query';
import { type Params, phoneParams, RestClient } from './RestClient';

/** Clients are made before the configuration is there, and developers change hosts while they run. */
type Setting<Value> = Value | (() => Value);

/**
 * The client of a side service:
 *
 *   static remote = new RemoteService(
 *     () => Build.remote('events', 'api'),
 *     () => ({ api_key: Build.get('EVENTS_API_KEY') }),
 *   );
 */
export class RemoteService extends RestClient {
  protected readonly tag = 'remote:service';

  constructor(
    private readonly address: Setting<string | null>,
    private defaults: Setting<Params> = {},
  ) {
    super();
  }

  get host() {
    return (typeof this.address === 'function' ? this.address() : this.address) ?? '';
  }

  /** What goes along with every request. To change it, put a new record in its place. */
  get default_params(): Readonly<Params> {
    return typeof this.defaults === 'function' ? this.defaults() : this.defaults;
  }

  set default_params(params: Params) {
    this.defaults = params;
  }

  endpoint(path: string) {
    return this.host + path;
  }

  /** The member's ids always hold, here and in `consumer`; else the caller's values win. */
  params(own?: object): Params {
    const params: Params = {
      ...this.default_params,
      program_id: Lib.Build.get('PROGRAM_ID'),
      automated: false,
      consumer: consumer(),
      ...own,
    };
    const ids = memberIds();
    return {
      ...params,
      ...ids,
      consumer: { ...(params.consumer as object), ...ids },
      device_info: Lib.Device.info,
    };
  }

  /** A complete address that the member can open. It holds keys and ids: never log it. */
  url(path: string) {
    return addQuery(this.endpoint(path), this.params());
  }
}

const consumer = () => ({
  guid: Lib.Member.current.player_id,
  ...phoneParams(),
  sports_team: Lib.Member.current.sports_team,
  sports_league: Lib.Member.current.sports_league,
  session: Lib.Member.current.session?.number,
  account_age: Lib.Member.age(),
  xp: Lib.Member.current.xp,
});

function memberIds(): Params {
  if (!Lib.Member.ready()) return {};
  const { anonymous, id, guid, player_id } = Lib.Member.current;
  return anonymous
    ? { member_id: null, member_guid: null, player_id: null }
    : { member_id: id, member_guid: guid, player_id };
}
