import { Debug } from '../Debug';
import { Lib } from '../Lib';
import { pathSegment } from './pathSegment';
import { addQuery } from './query';
import { request } from './request';
import type { ServerResponse } from './response';
import { learnTime } from './serverClock';
import { withGoodToken } from './withGoodToken';

export type Params = Record<string, unknown>;

/**
 * What the clients of all servers have in common. Each call ends with an answer, also when no server
 * sent one. It may name a host that takes the place of the client's own.
 */
export abstract class RestClient {
  protected abstract readonly tag: string;

  abstract endpoint(path: string, host?: string): string;
  /** The caller's parameters with those that go along with every request. */
  abstract params(own?: object): Params;

  get<Reply = unknown>(path: string, params?: object, host?: string) {
    return this.ask<Reply>('GET', addQuery(this.endpoint(path, host), this.params(params)));
  }

  /** Gets a page as one line of HTML. */
  async getHtml(path: string, params?: object): Promise<ServerResponse<string>> {
    const { status, text } = await this.get(path, params);
    const failed = status === undefined || status >= 400;
    return { body: text?.replaceAll('\n', '') ?? null, failed, status };
  }

  post<Reply = unknown>(path: string, params?: object, host?: string) {
    return this.ask<Reply>('POST', this.endpoint(path, host), this.params(params));
  }

  put<Reply = unknown>(path: string, params?: object, host?: string) {
    return this.ask<Reply>('PUT', this.endpoint(path, host), this.params(params));
  }

  del<Reply = unknown>(path: string, id: unknown, params?: object, host?: string) {
    const url = `${this.endpoint(path, host)}/${pathSegment(id)}`;
    return this.ask<Reply>('DELETE', url, this.params(params));
  }

  protected ask<Reply>(method: string, url: string, body?: Params) {
    return withGoodToken(url, (token) => this.send<Reply>(method, url, token, body));
  }

  protected async send<Reply>(method: string, url: string, token: string, body?: Params) {
    // Queries and bodies hold keys, ids and positions, so the log leaves them out.
    Debug.log(this.tag, method, url.split('?', 1)[0]);
    const askedAt = Date.now();
    const response = await request<Reply>(method, url, { body, token });
    learnTime(response.date, askedAt);
    return response;
  }
}

/** Where and on which phone a request is made. */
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
