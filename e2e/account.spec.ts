import { MINUTE } from '../sandbox/time';
import { expect, openRooms, test, verifyPhone } from './test';

test('a new phone signs in and keeps its account over a restart', async ({ page, member }) => {
  await openRooms(page);
  const { record } = await member();
  record.points += 1000;
  await page.reload();
  await expect(page.getByRole('button', { name: `${record.points} points` })).toBeVisible();
});

test('a sign-out leaves nothing of the old member', async ({ page, member }) => {
  await page.goto('/?member=settled&link=gleamplay://more');
  await expect(page.getByText('My Points')).toBeVisible();
  const old = await member();
  // Only the account with which the app stores review the app can sign out.
  old.personal.email = 'review@rewards.example';
  await verifyPhone(page);
  await page.getByText('Logout').click();
  await expect(page.getByRole('button', { name: '0 points', exact: true })).toBeVisible();

  const traces = [
    ...old.tokens,
    old.record.guid,
    String(old.record.id),
    String(old.record.player_id),
  ];
  const stored = await page.evaluate(() => JSON.stringify(localStorage));
  for (const trace of traces) expect(stored).not.toContain(trace);

  await page.request.delete('/sandbox/requests');
  await page.reload();
  await expect(page.getByRole('button', { name: '0 points', exact: true })).toBeVisible();
  const requests = await (await page.request.get('/sandbox/requests')).text();
  for (const trace of traces) expect(requests).not.toContain(trace);
});

test('a phone number is verified, with a wrong code on the way', async ({ page, member }) => {
  await openRooms(page);
  const { record, personal } = await member();
  record.phone_verification_status = 'no_phone_number';
  Object.assign(personal, { phone_number: null, confirmed_phone_number: null });
  await page.reload();
  await page.getByLabel('YOUR PHONE NUMBER').fill('6025550123');
  await page.getByRole('button', { name: 'Text Me A Confirmation Code' }).click();

  const code = page.getByLabel('CONFIRMATION CODE');
  const confirm = page.getByRole('button', { name: 'Confirm My Account' });
  await code.fill('111111');
  await confirm.click();
  await expect(page.getByRole('alertdialog')).toContainText('This code is not right.');
  await page.getByRole('button', { name: 'OK' }).click();
  await code.fill('123456');
  await confirm.click();
  await expect(page.getByText('Confirmed!')).toBeVisible();
  await expect(page.getByText('Confirmed!')).toBeHidden();
  expect((await member()).record.phone_verification_status).toBe('verified');
});

test('a member who is disabled while the app runs is stopped until that ends', async ({
  page,
  member,
  sandbox,
}) => {
  await openRooms(page);
  const stopped = await member();
  stopped.record.disabled = true;
  sandbox.world.passTime(stopped, 6 * MINUTE);
  await expect(page.getByText('This Account Has Been Disabled')).toBeVisible();
  await page.reload();
  await expect(page.getByText('This Account Has Been Disabled')).toBeVisible();
  stopped.record.disabled = false;
  await page.reload();
  await expect(page.getByRole('tab', { name: 'EARN' })).toBeVisible();
});

test('an edition that is closed while the app runs opens no more screens', async ({
  page,
  member,
}) => {
  await page.goto('/?member=settled&link=gleamplay://userSettings');
  await verifyPhone(page);
  await expect(page.getByLabel('First Name')).not.toHaveValue('');
  (await member()).record.program_disabled = true;
  await page.getByLabel('City').fill('Tacoma');
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByTestId('Toolbar Points').click();
  await expect(page.getByText('This App Is No Longer Available')).toBeVisible();
});

for (const [edition, scheme, color] of [
  ['gleam-play', 'gleamplay', 'rgb(17, 72, 5)'],
  // These are the colours of the member's team.
  ['gridiron-universal', 'gridiron', 'rgb(0, 34, 68)'],
  ['harbor-city-hockey', 'breakers', 'rgb(11, 60, 93)'],
] as const) {
  test(`${edition} shows its own colours`, async ({ page }) => {
    await page.goto(`/?member=settled&edition=${edition}&link=${scheme}://more`);
    const icon = page.getByRole('link', { name: 'My Points' }).getByText(/^.$/u);
    await expect(icon).toHaveCSS('color', color);
  });
}
