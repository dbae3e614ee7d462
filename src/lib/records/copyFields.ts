/** Copies the fields that the model declares. Missing ones stay null, and all others are ignored. */
export function copyFields(record: object, given: object) {
  const known = Object.keys(record).map((name) => [name, given[name as never] ?? null]);
  Object.assign(record, Object.fromEntries(known));
}
