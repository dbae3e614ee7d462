import { listOf, recordWith } from './reply';

const good = { failed: false, status: 200 };
const bad = { failed: true, status: 500 };

test('only a good answer is data, and only when it is what was asked for', () => {
  const offers = [{ id: 1 }];
  expect(listOf(offers, good)).toBe(offers);
  expect([listOf(offers, bad), listOf({ error: 'no' }, good), listOf(null, good)]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);

  const settings = { features: {} };
  expect(recordWith(settings, good, 'features')).toBe(settings);
  const others = [{ features: null }, { error: 'no' }, [settings], 'features', null];
  expect(recordWith(settings, bad, 'features')).toBeUndefined();
  expect(others.filter((reply) => recordWith(reply as unknown, good, 'features'))).toEqual([]);
});
