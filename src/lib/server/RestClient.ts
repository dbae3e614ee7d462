import { Debug } from '../Debug';
import { Lib } from '../Lib';
import { pathSegment } from './pathSegment';
import { addQuery } from './query';
import { request } from './request';
import type { ServerResponse } from './response';
import { adjustClock } from './serverClock';
import { withGoodToken } from './withGoodToken';

export type Params = Record<string, unknown>;

/**
 * The base of the clients for all servers. Each call resolves to a response, also if the server sent none. A
 * call may name another host than the client's own.
 */
export abstract class RestClient {
  protected abstract readonly tag: string;

  abstract endpoint(path: string, host?: string): string;
  /** Adds the parameters of every request to the caller's own. */
  abstract params(own?: object): Params;

  get<Body = unknown>(path: string, params?: object, host?: string) {
    return this.request<Body>('GET', addQuery(this.endpoint(path, host), this.params(params)));
  }

  /** Loads a page as a single line of HTML. */
  async getHtml(path: string, params?: object): Promise<ServerResponse<string>> {
    const { status, text } = await this.get(path, params);
    const failed = status === undefined || status >= 400;
    return { body: text?.replaceAll('\n', '') ?? null, failed, status };
  }

  post<Body = unknown>(path: string, params?: object, host?: string) {
    return this.request<Body>('POST', this.endpoint(path, host), this.params(params));
  }

  put<Body = unknown>(path: string, params?: object, host?: string) {
    return this.request<Body>('PUT', this.endpoint(path, host), this.params(params));
  }

  del<Body = unknown>(path: string, id: unknown, params?: object, host?: string) {
    const url = `${this.endpoint(path, host)}/${pathSegment(id)}`;
    return this.request<Body>('DELETE', url, this.params(params));
  }

  protected request<Body>(method: string, url: string, body?: Params) {
    return withGoodToken(url, (token) => this.send<Body>(method, url, token, body));
  }

  protected async send<Body>(method: string, url: string, token: string, body?: Params) {
    // Queries and bodies contain keys, IDs and positions, so they are not logged.
    Debug.log(this.tag, method, url.split('?', 1)[0]);
    const requestedAt = Date.now();
    const response = await request<Body>(method, url, { body, token });
    adjustClock(response.date, requestedAt);
    return response;
  }
}

/** The phone and the edition from which a request is sent. */
export const phoneParams = () => ({
  program_id: Lib.Build.get('PROGRAM_ID'),
  sports_team_id: Lib.Build.get('SPORTS_TEAM_ID'),
  time_zone: Lib.Device.info.time_zone,
  build_version: Lib.Build.version(),
  tracking_enabled: Lib.AdTracking.enabled(),
  advertising_id: Lib.AdTracking.adId(),
  device_id: Lib.Build.get('DEVICE_ID'),
  latitude: Lib.Geo.position.latitude,
  longitude: Lib.Geo.position.longitude,
  device_time: Math.floor(Date.now() / 1000),
  connection: Lib.Network.connectionStatus,
});
