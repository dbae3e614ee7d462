import { VersionCompare } from './VersionCompare';

test.each([
  ['3.27.0', '3.3.0', {}, 1],
  ['8.9', '8.15', {}, -1],
  ['3.27.0', '3.27.0', {}, 0],
  ['1.2', '1.2.0', {}, -1],
  ['1.2.0', '1.2', {}, 1],
  ['1.2', '1.2.0', { zeroExtend: true }, 0],
  ['1.0a', '1.0', {}, Number.NaN],
  ['1.0a', '1.0', { lexicographical: true }, 1],
  ['n.unknown', '8.1', {}, Number.NaN],
  ['', '8.1', {}, Number.NaN],
  ['3.45.1', 3.5, {}, 1],
])('%s against %s (%j) is %s', (a, b, options, expected) => {
  expect(VersionCompare(a, b, options)).toBe(expected);
});
