import type { Page } from '@playwright/test';
import { control, expect, follow, openRooms, press, test } from './test';

async function switchAdvertisingId(page: Page) {
  await page.evaluate(() => phone?.openSettings(''));
  await page.getByRole('switch', { name: 'Advertising ID' }).click();
  await page.locator('phone-screen').getByRole('button', { name: 'Back' }).click();
}

test('without an advertising id, the app explains how to turn it on, and then continues by itself', async ({
  page,
}) => {
  await openRooms(page);
  await switchAdvertisingId(page);
  await follow(page, 'gleamplay://more_apps');
  await expect(page.getByRole('heading', { name: 'How to Fix' })).toBeVisible();
  await switchAdvertisingId(page);
  await expect(page.getByText('Starfall Slots')).toBeVisible();
});

test('each survey of the exchange opens outside the app and pays once', async ({
  page,
  context,
  member,
}) => {
  await openRooms(page);
  const end = () => follow(page, 'gleamplay://innovate_completion');
  // The second message comes while the app still shows the end of the first survey.
  for (const points of [62_250, 63_250]) {
    await control(page, 'send-message', { name: 'Survey' });
    const survey = context.waitForEvent('page');
    await page.getByRole('button', { name: 'Start' }).click();
    await expect((await survey).getByText('Thank you!')).toBeVisible();
    await end();
    await expect(page.getByLabel(`${points} points`)).toBeVisible();
  }
  await press(page, 'Back');
  await expect(page.getByRole('tab', { name: 'EARN' })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('tab', { name: 'EARN' })).toBeVisible();
  await end();
  await expect(page.getByRole('tab', { name: 'EARN' })).toBeVisible();
  expect((await member()).record.points).toBe(63_250);
});
