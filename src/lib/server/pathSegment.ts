/**
 * An id or slug as one segment of a request path. Ids come from links and servers too, and one like
 * "../../member" would send another call with the member's token. What can be no id becomes "_",
 * which no server knows: the caller then gets the same answer as for any unknown id.
 */
export function pathSegment(id: unknown): string {
  const text = String(id ?? '');
  return text === '' || text === '.' || text === '..' ? '_' : encodeURIComponent(text);
}
