/** Copies the fields that the model declares. Missing ones stay null, and all others are ignored. */
export function copyFields(record: object, source: object) {
  const known = Object.keys(record).map((name) => [name, source[name as never] ?? null]);
  Object.assign(record, Object.fromEntries(known));
}
