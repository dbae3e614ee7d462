/*
 * Presses both support buttons and checks the heading of the window that each one opens.
 */
import { expect, test } from './test';

test('both buttons open a page of the help desk', async ({ page }) => {
  await page.goto('/?member=settled&link=gleamplay://support_view');
  for (const [button, title] of [
    ['Open Help Center', 'Help Center'],
    ['Contact Support', 'Submit a request'],
  ]) {
    // Waiting begins before the click, so the popup is not missed.
    const popup = page.waitForEvent('popup');
    await page.getByRole('button', { name: button }).click();
    await expect((await popup).getByRole('heading', { name: title })).toBeVisible();
  }
});
