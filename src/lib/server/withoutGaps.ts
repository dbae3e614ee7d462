/**
 * Removes null from all lists in data from outside, so that their readers needn't check each item. Lists of
 * numbers or booleans keep it, because the position of each item has a meaning.
 */
export function withoutGaps<Value>(value: Value): Value {
  if (!value || typeof value !== 'object') return value;
  if (Array.isArray(value) && value.includes(null)) closeGaps(value);
  for (const key in value) {
    // Large responses contain many texts and numbers.
    if (typeof value[key] === 'object') withoutGaps(value[key]);
  }
  return value;
}

function closeGaps(list: unknown[]) {
  const whole = list.filter((item) => item !== null);
  if (whole.length && whole.every(isFigure)) return;
  list.length = 0;
  for (const item of whole) list.push(item);
}

const isFigure = (item: unknown) => typeof item === 'number' || typeof item === 'boolean';
