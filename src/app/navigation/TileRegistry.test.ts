import { expectUpToDate } from '../../../test/upToDate';

test('whatever happens, each open tile shows what it would show if it were opened now', async () => {
  expect(await expectUpToDate('tiles')).toBeGreaterThan(30);
}, 120_000);
