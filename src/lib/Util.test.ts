import { toPoints } from './records/points';
import { JSONHelper } from './server/JSONHelper';
import { pathSegment } from './server/pathSegment';
import { YearHelper } from './time/YearHelper';
import { Util } from './Util';

test('merging records does not change any others', () => {
  const [a, b] = [
    { x: [1], y: { p: 1 } },
    { x: [2], y: { q: 2 }, z: 3 },
  ];
  expect(Util.deepMerge(a, b)).toEqual({ x: [1, 2], y: { p: 1, q: 2 }, z: 3 });
  expect(Util.deepUpdate(a, b)).toEqual({ x: [2], y: { p: 1, q: 2 }, z: 3 });
  expect(a).toEqual({ x: [1], y: { p: 1 } });

  Util.deepMerge(
    {},
    JSON.parse('{"__proto__": {"admin": true}, "a": {"__proto__": {"admin": true}}}'),
  );
  Util.deepMerge({ a: {} }, JSON.parse('{"a": {"constructor": {"prototype": {"admin": true}}}}'));
  expect({}).not.toHaveProperty('admin');
});

test('reads the value at a path', () => {
  const record = { a: { b: [{ c: 1 }], n: null } };
  expect(
    ['a.b.0.c', 'a.n', 'a.n.x', 'a.x.y', 'a.toString'].map((path) => Util.getPath(record, path)),
  ).toEqual([1, null, undefined, undefined, undefined]);
  expect(Util.getPath(record, [])).toBe(record);
});

test('keeps the first item for each value of a key', () => {
  const items = [{ id: 1, from: 'a' }, { id: 2 }, { from: 'a' }];
  const more = [{ id: 1, from: 'b' }, { from: 'b' }, { id: 3 }];
  expect(Util.uniquify<object>(items, more, 'id' as never)).toEqual([...items, { id: 3 }]);
  expect(() => Util.uniquify(items, undefined as never, 'id' as never)).toThrow(
    'Invalid arguments for Uniquify',
  );
});

test('texts', () => {
  expect(['fooBar-baz', 'FooBar'].map(Util.toSnakeCase)).toEqual(['foo_bar_baz', '_foo_bar']);
  expect(Util.cleanString('  a \n b ')).toBe('a b');
  expect(['It’s', '😀', 'plain; text'].map(Util.containsEmojis)).toEqual([true, true, false]);
  expect(Util.guid()).toMatch(/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/);
});

test('lists', () => {
  expect(Util.chunk([1, 2, 3, 4, 5], 2)).toEqual([[1, 2], [3, 4], [5]]);
  expect(Util.createStyleObject([{ a: 1 }, null, [{ a: 2 }, { b: 3 }]])).toEqual({ a: 2, b: 3 });
  const years = YearHelper.getYearRange(2026).map(({ value }) => value);
  expect([years.length, ...years.slice(0, 2), years.at(-1)]).toEqual([83, '', '2008', '1927']);
});

test('Android removes the line separators that its JavaScript engine cannot read', () => {
  const text = JSONHelper.stringify({ a: 'one\\u2028two' });
  expect(text).toBe('{"a":"onetwo"}');
  expect(JSON.parse(JSONHelper.clean_string('{"a":"one\\u2029two"}'))).toEqual({ a: 'onetwo' });
});

test('checks values from servers and links', () => {
  expect([120, '120.0', '1,000', null, 'none'].map(toPoints)).toEqual([120, 120, 1000, 0, 0]);
  expect([7, 'a/../b', '..', null].map(pathSegment)).toEqual(['7', 'a%2F..%2Fb', '_', '_']);
});
