import { expectUpToDate } from '../../../test/upToDate';

test('open screens follow all changes: they show the same as screens that are opened now', async () => {
  expect(await expectUpToDate('screens')).toBeGreaterThan(50);
}, 120_000);
