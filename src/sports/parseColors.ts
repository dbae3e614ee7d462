import { textOf } from '../lib/records/textOf';

/** Splits a text like "#203731, #ffb612" into at least two colours. A missing second one is `fallback`. */
export function parseColors(colors?: string | null, fallback = '#cccccc') {
  const [main = '', second = fallback, ...others] = textOf(colors)
    .split(',')
    .map((color) => color.trim());
  return [main, second, ...others] as const;
}
