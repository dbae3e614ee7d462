import { analytics } from '../../platform/analytics';
import { handles } from '../handles';
import { Lib } from '../Lib';
import { LiveUpdateVersion } from '../phone/LiveUpdateVersion';
import { Store } from '../Store';
import { addQuery } from './query';
import { type Params, phoneParams, RestClient } from './RestClient';
import { mainSide, type Side } from './servers';

class MainApi extends RestClient {
  protected readonly tag = 'remote_requests';

  /** The live update with which the app was started. */
  readonly cpVersion = Store.get('cpVersion', '') || null;
  firebase_instance_id = '';

  constructor() {
    super();
    analytics.appInstanceId().then(
      (id) => {
        this.firebase_instance_id = id ?? '';
      },
      () => {},
    );
  }

  /** A host that a developer has chosen replaces all others. ":program_id" stands for the edition. */
  endpoint(path: string, host?: string) {
    const base = handles.sevrinHost || host || hostOf('production');
    return base + path.replaceAll(':program_id', Lib.Build.get('PROGRAM_ID') ?? '');
  }

  /** Signs a device in, which also returns a new token. */
  signIn<Body>(device: object, side: Side) {
    const url = `${hostOf(side)}/api/v3/login/adid`;
    return this.send<Body>('POST', url, Lib.JWT.of(side), this.paramsFor(side, device));
  }

  /** Loads the member's record from production, also if a developer has switched to staging. */
  getMemberInProduction<Body>() {
    const url = `${hostOf('production')}/api/v2/member/attributes.json`;
    return this.request<Body>('GET', addQuery(url, this.paramsFor('production')));
  }

  /** The known IDs of the member are only valid on the current side. */
  private paramsFor(side: Side, own?: object) {
    const ids = side !== mainSide() && { member_id: null, player_id: null };
    return this.params({ ...ids, ...own });
  }

  /** The caller's values override common ones of the same name, except `device_info`. */
  params(own?: object): Params {
    return {
      ...phoneParams(),
      api_key: Lib.Build.get('API_KEY'),
      live_update_version: LiveUpdateVersion(),
      firebase_instance_id: this.firebase_instance_id,
      ...(Lib.Member.ready() && this.memberParams()),
      ...own,
      device_info: this.filterDeviceInfoParams(),
    };
  }

  private memberParams(): Params {
    const { anonymous, id, player_id } = Lib.Member.current;
    return {
      member_id: anonymous ? null : id,
      player_id: anonymous ? null : player_id,
      code_push_version: this.cpVersion,
    };
  }

  /** The phone's record with only the first language. */
  filterDeviceInfoParams() {
    const { info } = Lib.Device;
    info.locales = info.locales?.slice(0, 1);
    return info;
  }
}

const hostOf = (side: Side) =>
  (side === 'staging'
    ? handles.sevrinHost || Lib.Build.get('SEVRIN_STAGING_HOST')
    : Lib.Build.remote('sevrin', 'api') || Lib.Build.get('API_HOST')) ?? '';

/** The client of the main API. */
export const Remote = new MainApi();
