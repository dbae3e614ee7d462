import type { Page } from '@playwright/test';
import { control, expect, follow, openRooms, press, test, verifyPhone } from './test';

/** The server carries out the next request to this path, and its response is lost. */
const loseResponse = (page: Page, path: string, method = 'POST') =>
  control(page, 'faults', { method, path, drop: true, done: true, times: 1 });

/** After this time, the app looks up whether a request has arrived. */
const lookUpTime = 11_000;

for (const seconds of [-20, 0, 20]) {
  test(`the points of a message are paid once with a clock that is ${seconds} seconds ahead`, async ({
    page,
    member,
  }) => {
    await page.addInitScript((ahead) => {
      const { now } = Date;
      Date.now = () => now() + ahead;
      globalThis.Date = new Proxy(Date, {
        construct: (target, args) => Reflect.construct(target, args.length ? args : [Date.now()]),
      });
    }, 1000 * seconds);
    await openRooms(page);
    await control(page, 'send-message', { name: 'Claim Your Points' });
    await loseResponse(page, '/rewards');
    await press(page, 'Get My Points');
    await expect.poll(async () => (await member()).record.points).toBe(61_400);
    for (const _start of [1, 2]) {
      await page.goto('/');
      await expect(page.getByLabel('61400 points').first()).toBeVisible();
      await page.waitForTimeout(lookUpTime);
      expect((await member()).record.points).toBe(61_400);
    }
  });
}

test('an order is paid once at the price on the screen and can be cancelled, even if responses are lost', async ({
  page,
  member,
}) => {
  const points = async () => (await member()).record.points;
  const choose = async () => {
    await page.getByText('Select Reward', { exact: true }).first().click();
    await page.getByText('$5', { exact: true }).last().click();
    await page.getByText('Choose Reward').click();
    await page.getByText('Redeem Now!').click();
  };
  await openRooms(page);
  await verifyPhone(page);
  await control(page, 'give-points', { points: 60_000 });
  await control(page, 'offer-rebate', { points: 9000, vendor: 'all_vendors', minimum: 45_000 });
  await expect(page.getByText('Your next reward costs less!')).toBeVisible();
  await follow(page, 'gleamplay://prizes');
  await choose();
  await page.getByText('SCROLL TO BOTTOM').click();
  await page.getByRole('checkbox').click();
  await page.getByText('I Agree To These Terms').click();
  await expect(page.getByText('36,000 points')).toBeVisible();
  const before = await points();
  await loseResponse(page, '/api/v3/redemptions');
  await press(page, 'Request Gift Card');
  await expect(page.getByText('ALL DONE!')).toBeVisible();
  expect(await points()).toBe(before - 36_000);

  await page.goto('/?link=gleamplay://redemptions');
  const processing = page.getByText('Processing');
  await expect(processing).toHaveCount(1);
  await page.getByText('More Info').first().click();
  await press(page, 'Cancel');
  await loseResponse(page, '/redemptions.json');
  await press(page, 'Yes, cancel my reward');
  await expect(page.getByText('Your points were refunded.').last()).toBeVisible();
  expect(await points()).toBe(before);
  await press(page, 'OK');
  await page.goto('/?link=gleamplay://redemptions');
  await expect(page.getByText('Cancelled')).toBeVisible();

  await page.goto('/?link=gleamplay://prizes');
  await choose();
  await expect(page.getByText('45,000 points').last()).toBeVisible();
});
