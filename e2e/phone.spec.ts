import { MINUTE } from '../sandbox/time';
import { expect, openRooms, test } from './test';

test('after a very long pause the app shows what happened meanwhile', async ({
  page,
  member,
  sandbox,
}) => {
  const records: string[] = [];
  await openRooms(page);
  page.on('request', (request) => {
    if (request.url().includes('/member/attributes.json')) records.push(request.url());
  });
  const resumed = () =>
    page.waitForRequest((request) => request.postData()?.includes('app_resume') ?? false);

  const { record } = await member();
  record.points += 1000;
  for (const pause of [0.1 * MINUTE, 2 * MINUTE]) {
    const isBack = resumed();
    sandbox.world.passTime(await member(), pause);
    await isBack;
  }
  expect(records).toHaveLength(0);
  sandbox.world.passTime(await member(), 6 * MINUTE);
  await expect(page.getByRole('button', { name: `${record.points} points` })).toBeVisible();
  expect(records).toHaveLength(1);
});

test('apps are installed from the store and used while ours waits', async ({ page, member }) => {
  await openRooms(page);
  await page.evaluate(() => phone?.openStore('market://details?id=com.example.wordharbor'));
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await press('Install');
  await press('Open');
  await press('Use it for 5 minutes');
  await press('Use it for 1 minute');
  await expect(page.getByText('Used today: 6 min')).toBeVisible();

  const { record } = await member();
  record.points += 1000;
  await press('Back to the app');
  await expect(page.getByRole('button', { name: `${record.points} points` })).toBeVisible();
  expect(await page.evaluate(() => phone?.installedApps())).toEqual(['com.example.wordharbor']);
});
