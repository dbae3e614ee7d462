import { Build } from './Build';
import { Debug } from './Debug';
import { JSONHelper } from './JSONHelper';
import { JWT } from './JWT';
import { Lib } from './Lib';
import { pathSegment } from './path';
import { addQuery } from './query';
import type { Outcome } from './reply';

export type Params = Record<string, unknown>;

/**
 * Gets the reply as JSON, or null when it was none. It is also called for a failed request, after
 * the error callback, because the reply then explains the failure; without any answer it is not.
 */
export type OnReply<Reply> = (reply: Reply | null, outcome: Outcome) => void;
export type OnError = (error: unknown) => void;

interface Answer {
  ok: boolean;
  status: number;
  text: string;
}

/**
 * What the clients of all servers have in common. They set no time-out and never try again. A call may
 * name a host that takes the place of the client's own.
 */
export abstract class RestClient {
  protected abstract readonly tag: string;

  abstract endpoint(path: string, host?: string): string;
  /** The caller's parameters with those that go along with every request. */
  abstract params(own?: object): Params;

  get<Reply = unknown>(
    path: string,
    params?: object,
    onReply?: OnReply<Reply>,
    onError?: OnError,
    host?: string,
  ) {
    const url = addQuery(this.endpoint(path, host), this.params(params));
    this.exchange('GET', url, undefined, onReply, onError);
  }

  /** Gets a page as one line of HTML. */
  getHtml(path: string, params?: object, onHtml?: (html: string, outcome: Outcome) => void) {
    send('GET', addQuery(this.endpoint(path), this.params(params))).then(
      ({ ok, status, text }) => onHtml?.(text.replaceAll('\n', ''), { failed: !ok, status }),
      () => Debug.log(this.tag, 'There is no page', path),
    );
  }

  post<Reply = unknown>(
    path: string,
    params?: object,
    onReply?: OnReply<Reply>,
    onError?: OnError,
    host?: string,
  ) {
    this.exchange('POST', this.endpoint(path, host), this.params(params), onReply, onError);
  }

  put<Reply = unknown>(
    path: string,
    params?: object,
    onReply?: OnReply<Reply>,
    onError?: OnError,
    host?: string,
  ) {
    this.exchange('PUT', this.endpoint(path, host), this.params(params), onReply, onError);
  }

  del<Reply = unknown>(
    path: string,
    id: unknown,
    params?: object,
    onReply?: OnReply<Reply>,
    onError?: OnError,
    host?: string,
  ) {
    const url = `${this.endpoint(path, host)}/${pathSegment(id)}`;
    this.exchange('DELETE', url, this.params(params), onReply, onError);
  }

  /** What the error callback gets; `text` is the server's answer, if there was one. */
  protected errorFor(error: unknown, _text?: string): unknown {
    return error;
  }

  private exchange<Reply>(
    method: string,
    url: string,
    body: Params | undefined,
    onReply?: OnReply<Reply>,
    onError?: OnError,
  ) {
    // Queries and bodies hold keys, ids and positions, so the log leaves them out.
    Debug.log(this.tag, method, url.split('?', 1)[0]);
    send(method, url, body).then(
      (answer) => this.handle(answer, onReply, onError),
      (error) => onError?.(this.errorFor(error)),
    );
  }

  private handle<Reply>({ ok, status, text }: Answer, onReply?: OnReply<Reply>, onError?: OnError) {
    if (!ok) onError?.(this.errorFor(new Error(`The server answered with ${status}`), text));
    let reply: Reply | null = null;
    let failed = !ok;
    try {
      reply = JSON.parse(JSONHelper.clean_string(text));
    } catch (error) {
      failed = true;
      onError?.(error);
    }
    onReply?.(reply, { failed, status });
  }
}

async function send(method: string, url: string, body?: Params): Promise<Answer> {
  const headers: Record<string, string> = { Authorization: `Bearer ${JWT.val ?? ''}` };
  if (body) headers['Content-Type'] = 'application/json';
  const response = await fetch(url, {
    method,
    headers,
    body: body && JSONHelper.stringify(body),
  });
  return { ok: response.ok, status: response.status, text: await response.text() };
}

/** Where and on which phone a request is made. */
export const phoneParams = () => ({
  program_id: Build.get('PROGRAM_ID'),
  sports_team_id: Build.get('SPORTS_TEAM_ID'),
  time_zone: Lib.Device.info.time_zone,
  build_version: Build.version(),
  tracking_enabled: Lib.AdTracking.enabled(),
  advertising_id: Lib.AdTracking.adId(),
  device_id: Build.get('DEVICE_ID'),
  latitude: Lib.Geo.position.latitude,
  longitude: Lib.Geo.position.longitude,
  device_time: Math.floor(Date.now() / 1000),
  connection: Lib.Network.connectionStatus,
});
