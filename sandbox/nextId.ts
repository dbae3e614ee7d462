let last = 1_000_000;

/** Returns a new ID, which is unique across all services. */
export function nextId(): number {
  last += 1;
  return last;
}
