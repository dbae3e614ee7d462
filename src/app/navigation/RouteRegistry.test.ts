import { expectUpToDate } from '../../../test/upToDate';

test('whatever happens, each open screen shows what it would show if it were opened now', async () => {
  expect(await expectUpToDate('screens')).toBeGreaterThan(50);
}, 120_000);
