/** Fills a new record. It knows its own fields: others are left out, and missing ones stay null. */
export function takeFields(record: object, given: object) {
  const known = Object.keys(record).map((name) => [name, given[name as never] ?? null]);
  Object.assign(record, Object.fromEntries(known));
}
