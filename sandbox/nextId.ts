let last = 1_000_000;

/** The id of something new, whichever service makes it. */
export function nextId(): number {
  last += 1;
  return last;
}
