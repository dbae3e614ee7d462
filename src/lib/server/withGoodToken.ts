import { Lib } from '../Lib';
import { rememberAccount } from '../rememberAccount';
import { isUnauthorized, type ServerResponse } from './response';
import { sideOf } from './servers';

const minute = 60_000;
const hour = 60 * minute;

/** Paths that refused even a new token, and until when they cause no further sign-in. */
const blockedUntil = new Map<string, number>();

const noResponse = { body: null, failed: true };

/**
 * Sends a request with the member's token. If the server refuses the token, because it has expired or was
 * replaced during the request, the request is sent once more with a new one.
 */
export async function withGoodToken<Body>(
  url: string,
  send: (token: string) => Promise<ServerResponse<Body>>,
): Promise<ServerResponse<Body>> {
  const { anonymous } = Lib.Member.current;
  const isSameAccount = rememberAccount();
  const side = sideOf(url);
  const token = Lib.JWT.of(side);
  const [path = ''] = url.split('?', 1);
  const response = await send(token);
  if (!response.failed) blockedUntil.delete(path);
  const isReplaced = token !== Lib.JWT.of(side);
  // The member may have entered a code during the request. Only the new token gives access to personal data.
  const isRefused = response.status === 401 || (isReplaced && isUnauthorized(response.body));
  if (!isRefused) return response;
  // The response was for the previous account.
  if (!isSameAccount()) return noResponse;
  if (anonymous) return response;

  if (!isReplaced && Date.now() < (blockedUntil.get(path) ?? 0)) return response;
  const isRenewed = isReplaced || (await Lib.Member.renewToken(side));
  if (!isSameAccount()) return noResponse;
  // Without a new token, the status says that the request was not carried out.
  if (isRenewed === undefined) return { ...noResponse, status: 401 };
  const newToken = Lib.JWT.of(side);
  const last = isRenewed ? await send(newToken) : response;
  if (last.status === 401) {
    blockedUntil.set(path, Date.now() + (isRenewed ? hour : minute));
    // The old token was not the problem. It may give access to personal data that the new one doesn't.
    if (!isReplaced && Lib.JWT.of(side) === newToken) Lib.JWT.set(token, side);
  }
  return last;
}
