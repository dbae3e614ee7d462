import { listOf, recordWith } from './response';

const good = <Reply>(reply: Reply) => ({ reply, failed: false, status: 200 });
const bad = <Reply>(reply: Reply) => ({ reply, failed: true, status: 500 });

test('only a good answer is data, and only when it is what was asked for', () => {
  const offers = [{ id: 1 }];
  expect(listOf(good(offers))).toBe(offers);
  const noLists = [bad(offers), good({ error: 'no' }), good(null)];
  expect(noLists.filter((answer) => listOf(answer))).toEqual([]);

  const settings = { features: {} };
  expect(recordWith(good(settings), 'features')).toBe(settings);
  const others = [{ features: null }, { error: 'no' }, [settings], 'features', null].map(good);
  const noRecords = [bad(settings), ...others];
  expect(noRecords.filter((answer) => recordWith(answer, 'features'))).toEqual([]);
});
