import { textOf } from '../lib/records/textOf';

/** "#203731, #ffb612" as a list of two or more, filled up with `fallback`. */
export function parseColors(colors?: string | null, fallback = '#cccccc') {
  const [main = '', second = fallback, ...others] = textOf(colors)
    .split(',')
    .map((color) => color.trim());
  return [main, second, ...others] as const;
}
