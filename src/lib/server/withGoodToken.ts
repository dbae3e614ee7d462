import { Lib } from '../Lib';
import { rememberAccount } from '../rememberAccount';
import type { Answer } from './response';
import { sideOf } from './servers';

const minute = 60_000;
const hour = 60 * minute;
/** Until when a path brings no further sign-in, as the last one has not opened it. */
const resting = new Map<string, number>();

/** What a server has told somebody else is no answer. */
const silence = { reply: null, failed: true };

/**
 * Sends a request with the member's token. One that is refused may have expired, or was replaced on the
 * way: then the request goes out again with a good one, once. It was not carried out the first time.
 */
export async function withGoodToken<Reply>(
  url: string,
  send: (token: string) => Promise<Answer<Reply>>,
): Promise<Answer<Reply>> {
  const { anonymous } = Lib.Member.current;
  const isSameAccount = rememberAccount();
  const side = sideOf(url);
  const token = Lib.JWT.of(side);
  const [path = ''] = url.split('?', 1);
  const answer = await send(token);
  if (!answer.failed) resting.delete(path);
  if (answer.status !== 401) return answer;
  if (!isSameAccount()) return silence;
  if (anonymous) return answer;

  const isExpired = token === Lib.JWT.of(side);
  if (isExpired && Date.now() < (resting.get(path) ?? 0)) return answer;
  const isRenewed = !isExpired || (await Lib.Member.renewToken(side));
  if (!isSameAccount()) return silence;
  // Nothing is known but that it was not carried out.
  if (isRenewed === undefined) return { ...silence, status: 401 };
  const fresh = Lib.JWT.of(side);
  const last = isRenewed ? await send(fresh) : answer;
  if (last.status === 401) {
    resting.set(path, Date.now() + (isRenewed ? hour : minute));
    // It was not the token's fault. A code may have opened personal data for the former one.
    if (isExpired && Lib.JWT.of(side) === fresh) Lib.JWT.set(token, side);
  }
  return last;
}
