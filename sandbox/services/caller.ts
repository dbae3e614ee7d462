import type { Call } from '../routes';
import type { Member } from '../world';

/** Side services require an API key. */
export function needKey({ params }: Call): void {
  params.text('api_key');
}

/** Side services identify the member by the IDs in the request, also before the sign-in. */
export function caller(call: Call): Member {
  needKey(call);
  return call.visitor;
}
