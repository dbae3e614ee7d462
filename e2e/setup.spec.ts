/*
 * Tests that setup and account connection survive failing requests. Faults are queued in the
 * sandbox for a path and used up after a set number of requests, so the same action can fail first
 * and succeed later. The results are checked both on the screen and in the member's record.
 */
import type { Page } from '@playwright/test';
import { expect, follow, goThroughSetup, test } from './test';

/**
 * Does not use `control`, which reads the device id from a phone in the page; the first test sets
 * its faults before a page is open.
 */
const fail = (page: Page, fault: object) => page.request.post('/sandbox/faults', { data: fault });
/**
 * The refusal arrives with status 200, so the app has to notice the error in the body. It applies
 * once, which lets the repeated choice through.
 */
const refusal = { status: 200, body: { status: 'error', error: 'Later' }, times: 1 };

test('teams are loaded again after a failure, and a refused choice can be repeated', async ({
  page,
  member,
}) => {
  await fail(page, { method: 'GET', path: '/sports/api/v2/sports_teams', drop: true, times: 1 });
  await fail(page, { method: 'PUT', path: '/member/update_member_sports_team', ...refusal });
  await page.goto('/?member=new&edition=gridiron-universal');
  await page.getByRole('radio', { name: 'Green Bay Packers' }).click();
  await page.getByRole('button', { name: 'Next' }).click();
  await expect(page.getByRole('alertdialog')).toContainText('Later');
  // The server must not have stored the refused team.
  expect((await member()).record.sports_team).toBeNull();

  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByRole('button', { name: 'Next' }).click();
  await expect(page.getByRole('heading', { name: 'YOUR GENDER' })).toBeVisible();
  expect((await member()).record.sports_team).toBe('nfl-green-bay-packers');
  // After a reload, setup has to resume after the team question instead of asking it again.
  await page.reload();
  await expect(page.getByRole('heading', { name: 'YOUR GENDER' })).toBeVisible();
});

test('an existing account is connected with a code, even when its record arrives late', async ({
  page,
}) => {
  const made = await page.request.post('/sandbox/old-account', { data: {} });
  const { phone_number, last_name } = await made.json();
  await page.goto('/?member=new');
  await goThroughSetup(page);
  await follow(page, 'gleamplay://existing_account_flow');
  await page.getByLabel('Phone Number').fill(phone_number);
  await page.getByLabel('Last Name').fill(last_name);
  const next = page.getByRole('button', { name: 'Continue' });
  await next.click();

  const code = page.getByLabel('Confirmation Code');
  // A wrong code comes first, to show that the form can be used again after the message.
  await code.fill('111111');
  await next.click();
  await page.getByRole('button', { name: 'OK' }).click();
  // Set just before the right code, so the two dropped requests are those for the connected
  // record. The long timeout below leaves room for the retries.
  await fail(page, { method: 'GET', path: '/api/v2/member/attributes.json', drop: true, times: 2 });
  await code.fill('123456');
  await next.click();
  await expect(page.getByRole('heading', { name: 'ACCOUNT CONNECTED' })).toBeVisible();
  await expect(page.getByRole('tab', { name: 'EARN' })).toBeVisible({ timeout: 30_000 });
  // This is the old account's balance; a new member has 3500 points after the setup.
  await expect(page.getByRole('button', { name: '61250 points' })).toBeVisible();
});
