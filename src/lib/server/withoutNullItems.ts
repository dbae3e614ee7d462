/**
 * Removes null from all lists in data from outside, so that their readers needn't check each item. Lists of
 * numbers or booleans keep it, because the position of each item has a meaning.
 */
export function withoutNullItems<Value>(value: Value): Value {
  if (!value || typeof value !== 'object') return value;
  if (Array.isArray(value) && value.includes(null)) removeNullItems(value);
  for (const key in value) {
    // Large responses contain many texts and numbers.
    if (typeof value[key] === 'object') withoutNullItems(value[key]);
  }
  return value;
}

function removeNullItems(list: unknown[]) {
  const items = list.filter((item) => item !== null);
  if (items.length && items.every(isNumberOrBoolean)) return;
  list.length = 0;
  for (const item of items) list.push(item);
}

const isNumberOrBoolean = (item: unknown) => typeof item === 'number' || typeof item === 'boolean';
