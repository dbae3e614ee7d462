import { expect, type Page, test } from '@playwright/test';

const signIn = '/api/v3/login/adid';
const memberRecord = '/api/v2/member/attributes.json';

/** The member whom the servers sent last. */
async function idAfter(page: Page, path: string, action: () => Promise<unknown>) {
  const reply = page.waitForResponse((response) => response.url().includes(path));
  await action();
  return (await (await reply).json()).id;
}

test('a new phone signs in and keeps its account over a restart', async ({ page }) => {
  const id = await idAfter(page, signIn, () => page.goto('/?member=settled'));
  await page.waitForLoadState('networkidle');
  expect(await idAfter(page, memberRecord, () => page.reload())).toBe(id);
});

test('a sign-out leaves nothing of the old member', async ({ page }) => {
  const id = await idAfter(page, signIn, () => page.goto('/?member=settled'));
  // Only the account that reviews the app may sign out.
  await page.route('**/api/v3/member/pii.json*', (route) =>
    route.fulfill({ json: { email: 'review@rewards.example' } }),
  );
  await page.goto('/?link=gleamplay://more');
  const next = await idAfter(page, signIn, () => page.getByText('Logout').click());
  expect(next).not.toBe(id);
  await expect(page.getByText('0', { exact: true }).first()).toBeVisible();
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain(String(id));
});

test('a member who is disabled while the app runs is stopped', async ({ page }) => {
  await page.goto('/?member=settled&link=gleamplay://userSettings');
  await expect(page.getByLabel('First Name')).not.toHaveValue('');
  await page.route(`**${memberRecord}*`, async (route) => {
    const member = await (await route.fetch()).json();
    await route.fulfill({ json: { ...member, disabled: true } });
  });
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('This Account Has Been Disabled')).toBeVisible();
  await page.reload();
  await expect(page.getByText('This Account Has Been Disabled')).toBeVisible();
});

for (const [edition, color] of [
  ['gleam-play', 'rgb(17, 72, 5)'],
  ['gridiron-universal', 'rgb(7, 41, 89)'],
] as const) {
  test(`${edition} shows its own colours`, async ({ page }) => {
    await page.goto(`/?member=settled&edition=${edition}`);
    const toolbar = page.getByTestId('ToolBar').first();
    await expect(toolbar).toHaveCSS('background-color', color);
  });
}
