interface Options {
  /** Letters may follow the digits of a part ("1.0a"); parts then compare as texts. */
  lexicographical?: boolean;
  /** 1.2 equals 1.2.0. Else it is older. */
  zeroExtend?: boolean;
}

/**
 * 1 when `a` is the newer of two dotted versions, -1 when `b` is, 0 when they are equal. NaN when
 * either is no version, so that it is neither older, newer nor the same. Servers send some as numbers.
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
  for (const [place, text] of one.entries()) {
    const other = two[place];
    if (other === undefined) return 1;
    if (toValue(text) !== toValue(other)) return toValue(text) > toValue(other) ? 1 : -1;
  }
  return two.length > one.length ? -1 : 0;
}
