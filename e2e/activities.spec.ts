import { control, expect, follow, press, test } from './test';

test("a few minutes in an app are paid as a day of use, and the member reports a goal that the app didn't", async ({
  page,
  sandbox,
  member,
}) => {
  await page.goto('/?member=settled&link=gleamplay://more_apps');

  await page.getByRole('button', { name: /^Word Harbor, / }).click();
  await press(page, /^Try it now/);
  await press(page, 'Approve');
  await press(page, 'Install');
  await press(page, 'Open');
  const { history } = await member();
  // The group of challenges pays for an install, too.
  const earned = () =>
    history
      .filter(({ notes }) => notes === 'Word Harbor')
      .reduce((sum, { points }) => sum + points, 0);
  await press(page, 'Use it for 5 minutes');
  await press(page, 'Back to the app');
  await expect(page.getByText('Daily Usage Complete!')).toBeVisible({ timeout: 15_000 });
  await press(page, 'Close');
  await expect.poll(earned, { timeout: 15_000 }).toBe(1000);

  sandbox.world.passTime(await member(), 61 * 60_000);
  await page.reload();
  await follow(page, 'gleamplay://offer?offer_id=2102');
  await press(page, 'YEP!');
  await expect.poll(earned).toBe(1600);
});

test("every day of use is paid on a phone that doesn't count the use of apps", async ({
  page,
  request,
  sandbox,
  member,
}) => {
  await page.goto('/?member=settled&link=gleamplay://more_apps');
  const { history } = await member();
  const daysPaid = () => history.filter(({ notes }) => notes === 'Word Harbor').length;
  const use = async () => {
    await press(page, 'Use it for 5 minutes');
    await press(page, 'Back to the app');
  };
  const isPaid = (days: number) => expect.poll(daysPaid, { timeout: 20_000 }).toBe(days);
  const nextDay = async () => sandbox.world.passTime(await member(), 24 * 60 * 60_000);

  await page.getByRole('button', { name: /^Word Harbor, / }).click();
  await control(page, 'count-use', { counts: 'no' });
  await expect.poll(() => page.evaluate(() => phone?.countsUse())).toBe(false);
  await press(page, /^Try it now/);
  await press(page, 'Approve');
  await press(page, 'Install');
  await press(page, 'Open');
  await use();
  await isPaid(1);
  await expect(page.getByText('Daily Usage Complete!')).toBeVisible();
  await press(page, 'Close');

  await nextDay();
  const report = { method: 'POST', path: '/orbexa/api/v2/actions.json' };
  await control(page, 'faults', { ...report, status: 429, body: '{"error": "Slow down"}' });
  await press(page, 'Use it NOW!');
  const isRefused = page.waitForResponse((response) => response.status() === 429);
  await use();
  await isRefused;
  await nextDay();
  await request.delete('/sandbox/faults');
  await isPaid(2);
});
