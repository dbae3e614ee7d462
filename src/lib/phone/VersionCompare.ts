interface Options {
  /** Letters may follow the digits of a part, as in "1.0a". Parts are then compared as texts. */
  lexicographical?: boolean;
  /** 1.2 equals 1.2.0. Without this option it is older. */
  zeroExtend?: boolean;
}

/**
 * Returns 1 if version `a` is newer, -1 if `b` is, and 0 if they are equal. If either is no version, the
 * result is NaN, so that all comparisons are false. Servers send some versions as numbers.
 */
export function VersionCompare(
  a: string | number,
  b: string | number,
  { lexicographical = false, zeroExtend = false }: Options = {},
): number {
  const one = String(a).split('.');
  const two = String(b).split('.');
  const part = lexicographical ? /^\d+[A-Za-z]*$/ : /^\d+$/;
  if (![...one, ...two].every((text) => part.test(text))) return Number.NaN;

  if (zeroExtend) {
    while (one.length < two.length) one.push('0');
    while (two.length < one.length) two.push('0');
  }
  const toValue = lexicographical ? String : Number;
  for (const [index, text] of one.entries()) {
    const other = two[index];
    if (other === undefined) return 1;
    if (toValue(text) !== toValue(other)) return toValue(text) > toValue(other) ? 1 : -1;
  }
  return two.length > one.length ? -1 : 0;
}
