/**
 * Encodes an ID or slug as a segment of a request path. IDs may come from links, and one like "../../member"
 * would send another request with the member's token. Invalid ones become "_", which no server knows.
 */
export function pathSegment(id: unknown): string {
  const text = String(id ?? '');
  return text === '' || text === '.' || text === '..' ? '_' : encodeURIComponent(text);
}
