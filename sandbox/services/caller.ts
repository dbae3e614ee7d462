import type { Call } from '../routes';
import type { Member } from '../world';

/** Side services know an app by its key. */
export function needKey({ params }: Call): void {
  params.text('api_key');
}

/** Side services know the member by the ids that every call carries, also before the sign-in. */
export function caller(call: Call): Member {
  needKey(call);
  return call.visitor;
}
