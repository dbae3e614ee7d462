import { expect, press, test } from './test';

test("an app is installed from its offer, and a hidden offer doesn't come back", async ({
  page,
}) => {
  await page.goto('/?member=settled&link=gleamplay://more_apps');
  const offer = (title: string) => page.getByRole('button', { name: new RegExp(`^${title}, `) });

  await offer('Word Harbor').click();
  await press(page, /^Try it now/);
  await press(page, 'Approve');
  await press(page, 'Install');
  await press(page, 'Open');
  await press(page, 'Back to the app');
  await expect(page.getByText('ALL TIME')).toBeVisible();
  await expect(page.getByTestId('Install Button')).toHaveCount(0);

  await press(page, 'Back');
  await expect(offer('Word Harbor')).toHaveCount(0);
  await offer('Starfall Slots').click();
  await press(page, 'Hide this offer');
  await press(page, 'Yes');
  await press(page, 'Back');
  await expect(offer('Blossom Blocks')).toBeVisible();
  await expect(offer('Starfall Slots')).toHaveCount(0);
  await page.reload();
  await expect(offer('Blossom Blocks')).toBeVisible();
  await expect(offer('Starfall Slots')).toHaveCount(0);
});

test('a list of 300 apps is rendered bit by bit while the member scrolls', async ({ page }) => {
  await page.goto('/?member=years');
  await page.getByRole('tab', { name: 'APPS' }).click();
  const apps = page.getByTestId(/^InstalledApp: /);
  await expect(apps.first()).toBeVisible();
  expect(await apps.count()).toBeLessThan(100);
  await apps.first().hover();
  await expect(async () => {
    await page.mouse.wheel(0, 5000);
    await expect(apps).toHaveCount(300, { timeout: 500 });
  }).toPass();
});
