import { Lib } from '../Lib';
import { addQuery } from './query';
import { type Params, phoneParams, RestClient } from './RestClient';

/** A function is for values that are not known yet, or that developers can change while the app runs. */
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

  /** The parameters of every request. To change them, assign a new record. */
  get default_params(): Readonly<Params> {
    return typeof this.defaults === 'function' ? this.defaults() : this.defaults;
  }

  set default_params(params: Params) {
    this.defaults = params;
  }

  endpoint(path: string) {
    return this.host + path;
  }

  /** The caller's values override all others, except the member's IDs, which are also part of `consumer`. */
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

  /** Returns a complete address that the member can open. It contains keys and IDs, so never log it. */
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
