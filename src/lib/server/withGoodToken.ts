import { Lib } from '../Lib';
import { rememberAccount } from '../rememberAccount';
import type { ServerResponse } from './response';
import { sideOf } from './servers';

const minute = 60_000;
const hour = 60 * minute;
/** Until when a path brings no further sign-in, as the last one has not opened it. */
const resting = new Map<string, number>();

/** What a server has told somebody else is no answer. */
const silence = { body: null, failed: true };

/**
 * Sends a request with the member's token. One that is refused may have expired, or was replaced on the
 * way: then the request goes out again with a good one, once. It was not carried out the first time.
 */
export async function withGoodToken<Reply>(
  url: string,
  send: (token: string) => Promise<ServerResponse<Reply>>,
): Promise<ServerResponse<Reply>> {
  const { anonymous } = Lib.Member.current;
  const isSameAccount = rememberAccount();
  const side = sideOf(url);
  const token = Lib.JWT.of(side);
  const [path = ''] = url.split('?', 1);
  const response = await send(token);
  if (!response.failed) resting.delete(path);
  if (response.status !== 401) return response;
  if (!isSameAccount()) return silence;
  if (anonymous) return response;

  const isExpired = token === Lib.JWT.of(side);
  if (isExpired && Date.now() < (resting.get(path) ?? 0)) return response;
  const isRenewed = !isExpired || (await Lib.Member.renewToken(side));
  if (!isSameAccount()) return silence;
  // Nothing is known but that it was not carried out.
  if (isRenewed === undefined) return { ...silence, status: 401 };
  const fresh = Lib.JWT.of(side);
  const last = isRenewed ? await send(fresh) : response;
  if (last.status === 401) {
    resting.set(path, Date.now() + (isRenewed ? hour : minute));
    // It was not the token's fault. A code may have opened personal data for the former one.
    if (isExpired && Lib.JWT.of(side) === fresh) Lib.JWT.set(token, side);
  }
  return last;
}
