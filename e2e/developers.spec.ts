import type { Page } from '@playwright/test';
import { control, expect, follow, openRooms, test } from './test';

const star = (page: Page) => page.getByTestId('ToolbarStar Star').last();
const points = (page: Page, count: number) =>
  expect(page.getByRole('button', { name: `${count} points` }).last()).toBeVisible();
const item = (page: Page, title: string) => page.getByTestId(title);

/** Adds the member to the list of developers and opens their menu. */
async function becomeDeveloper(page: Page) {
  await control(page, 'developer');
  await page.reload();
  await expect(page.getByText('DEV', { exact: true }).last()).toBeVisible();
  await star(page).click();
  await expect(page.getByTestId('Dev Tools')).toBeVisible();
}

test('the developer tools open only for developers', async ({ page }) => {
  await openRooms(page);
  for (const name of ['devTools', 'qaTools', 'testoffer', 'navigation_dev_tools']) {
    await follow(page, `gleamplay://${name}`);
  }
  await follow(page, 'gleamplay://messages');
  await expect(page.getByText(/PLAYER ID|QA TOOLS|NAV MAP|PREVIEW MODE/)).toHaveCount(0);

  await becomeDeveloper(page);
  await expect(page.getByText(/^[A-Z ()]+$/).filter({ hasText: 'PERSONAS' })).toHaveCount(0);
  await star(page).click();
  await expect(page.getByTestId('Dev Tools')).toBeHidden();
});

test('the menu gives points, and reports a failure', async ({ page, member }) => {
  await openRooms(page);
  await becomeDeveloper(page);
  await item(page, 'Give me 1,000 Points').click();
  await points(page, 62_250);

  const device_id = await page.evaluate(() => phone?.deviceId);
  const fault = { method: 'POST', path: '/rewards', status: 500, device_id, times: 1 };
  await page.request.post('/sandbox/faults', { data: fault });
  await item(page, 'Give me 1,000 Points').click();
  await expect(page.getByText('No points came.')).toBeVisible();
  expect((await member()).record.points).toBe(62_250);
});

test('if the server refuses the sign-out, the member is still signed in after a restart', async ({
  page,
}) => {
  await openRooms(page);
  await becomeDeveloper(page);
  const device_id = await page.evaluate(() => phone?.deviceId);
  const fault = { method: 'POST', path: '/login/signout.json', status: 500, device_id, times: 1 };
  await page.request.post('/sandbox/faults', { data: fault });
  await item(page, 'Logout').click();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.reload();
  await points(page, 61_250);

  await star(page).click();
  const hasRestarted = page.waitForEvent('load');
  await item(page, 'Logout').click();
  await hasRestarted;
  await expect(page.getByRole('radio', { name: 'Female', exact: true })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('radio', { name: 'Female', exact: true })).toBeVisible();
});
