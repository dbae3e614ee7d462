/**
 * Takes the empty entries out of all lists in something that has just come from outside, where whoever
 * reads them would trip over one. Figures keep theirs: the place of each tells what it counts.
 */
export function withoutGaps<Value>(value: Value): Value {
  if (!value || typeof value !== 'object') return value;
  if (Array.isArray(value) && value.includes(null)) closeGaps(value);
  for (const key in value) {
    // Large answers hold many texts and figures.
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
