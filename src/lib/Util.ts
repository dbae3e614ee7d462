import { randomId } from '../platform/randomId';
import { isRecord } from './records/isRecord';

type Plain = Record<string, unknown>;

const emojis = /[\u2011-\u26ff\u2700-\u27bf\ue000-\uf8ff\u{1f000}-\u{1f7ff}\u{1f910}-\u{1f9ff}]/u;

// These keys would change the prototype of all records.
const unsafeKeys = new Set(['__proto__', 'constructor', 'prototype']);

export const Util = {
  /** Returns a random integer from 0 to n − 1. */
  rand: (n: number) => Math.floor(Math.random() * n),

  toSnakeCase: <Value>(value: Value): Value =>
    typeof value === 'string'
      ? (value
          .replaceAll('-', '_')
          .replace(/[A-Z]/g, (capital) => `_${capital.toLowerCase()}`) as Value)
      : value,

  /** `getPath(config, 'point_values.daily_goal')` returns undefined if any part of the path is missing. */
  getPath(record: unknown, path: string | readonly string[]): unknown {
    let value = record;
    for (const key of keysOf(path)) {
      if (value == null) return undefined;
      value = Object.hasOwn(Object(value), key) ? (value as Plain)[key] : undefined;
    }
    return value;
  },

  /**
   * Merges JSON data. Records are merged key by key, and lists are joined. Other values of `b` replace those of
   * `a`.
   */
  deepMerge<A, B>(a: A, b: B): A & B {
    return merge(copyOf(a), copyOf(b), (one, two) => [...one, ...two]) as A & B;
  },

  /** Like `deepMerge`, but b's lists replace a's. */
  deepUpdate<A, B>(a: A, b: B): A & B {
    return merge(copyOf(a), copyOf(b), (_one, two) => two) as A & B;
  },

  /** Returns a random ID that can't be guessed, because a device may sign in with nothing else. */
  guid: randomId,

  chunk<Item>(list: readonly Item[] | null | undefined, size: number) {
    const groups: Item[][] = [];
    for (let start = 0; start < (list?.length ?? 0); start += size) {
      groups.push((list ?? []).slice(start, start + size));
    }
    return groups;
  },

  cleanString: (value: unknown) =>
    typeof value === 'string' ? value.replace(/\s+/g, ' ').trim() : '',

  /** Merges a list of styles, nested at most one level. Later keys override earlier ones. */
  createStyleObject: <Style extends object>(
    styles: readonly (Style | readonly Style[] | null | undefined)[],
  ): Style => (Array.isArray(styles) ? Object.assign({}, ...styles.flat()) : ({} as Style)),

  /** Joins two lists, and keeps only the first item for each value of `key`. */
  uniquify<Item extends object>(a: readonly Item[], b: readonly Item[], key: keyof Item) {
    if (!Array.isArray(a) || !Array.isArray(b) || typeof key !== 'string') {
      throw new Error('Invalid arguments for Uniquify');
    }
    const seen = new Set<unknown>();
    return [...a, ...b].filter((item: Item) => !seen.has(item[key]) && seen.add(item[key]));
  },

  /** Typographic quotes, dashes and similar characters count as emojis too. */
  containsEmojis: (value: unknown) => emojis.test(String(value)),
};

const keysOf = (path: string | readonly string[]) =>
  typeof path === 'string' ? path.split('.') : path;

function copyOf(value: unknown): unknown {
  return value === undefined ? undefined : JSON.parse(JSON.stringify(value) ?? 'null');
}

function merge(a: unknown, b: unknown, lists: (a: unknown[], b: unknown[]) => unknown[]): unknown {
  if (Array.isArray(a) && Array.isArray(b)) return lists(a, b);
  if (!isRecord(a) || !isRecord(b)) return b === undefined ? a : b;
  const merged: Plain = { ...a };
  for (const [key, value] of Object.entries(b)) {
    if (!unsafeKeys.has(key)) merged[key] = key in a ? merge(a[key], value, lists) : value;
  }
  return merged;
}
