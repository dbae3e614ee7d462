import { Lib } from './Lib';
import type { Answer } from './reply';
import { sideOf } from './servers';

const rest = 60 * 60_000;
/** Until when a path that refuses a fresh token too brings no further sign-in. */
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
  const { id, anonymous } = Lib.Member.current;
  const isOtherAccount = () => Lib.Member.current.id !== id;
  const side = sideOf(url);
  const token = Lib.JWT.of(side);
  const answer = await send(token);
  if (answer.status !== 401) return answer;
  if (isOtherAccount()) return silence;
  if (anonymous) return answer;

  const [path = ''] = url.split('?', 1);
  if (token === Lib.JWT.of(side)) {
    if (Date.now() < (resting.get(path) ?? 0)) return answer;
    const isRenewed = await Lib.Member.renewToken(side);
    if (isRenewed === undefined || isOtherAccount()) return silence;
    if (!isRenewed) return answer;
  }
  const second = await send(Lib.JWT.of(side));
  if (second.status === 401) resting.set(path, Date.now() + rest);
  return second;
}
