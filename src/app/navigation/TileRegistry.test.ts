import { expectUpToDate } from '../../../test/upToDate';

test('open tiles follow all changes: they show the same as tiles that are opened now', async () => {
  expect(await expectUpToDate('tiles')).toBeGreaterThan(30);
}, 120_000);
