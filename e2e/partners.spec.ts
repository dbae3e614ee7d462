import type { Page } from '@playwright/test';
import { expect, openRooms, test } from './test';

async function switchAdvertisingId(page: Page) {
  await page.evaluate(() => phone?.openSettings(''));
  await page.getByRole('switch', { name: 'Advertising ID' }).click();
  await page.locator('phone-screen').getByRole('button', { name: 'Back' }).click();
}

test('without an advertising id the app tells how to turn it on, and goes on by itself', async ({
  page,
}) => {
  await openRooms(page);
  await switchAdvertisingId(page);
  await page.evaluate(() => phone?.openLink('gleamplay://more_apps'));
  await expect(page.getByRole('heading', { name: 'How to Fix' })).toBeVisible();
  await switchAdvertisingId(page);
  await expect(page.getByText('Starfall Slots')).toBeVisible();
});
