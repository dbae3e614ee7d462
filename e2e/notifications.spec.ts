import { sendMessage } from '../sandbox/services/messages';
import { answerFirstQuestions, control, expect, follow, openRooms, test } from './test';

test('a pressed notification opens its message once', async ({ page, member, sandbox }) => {
  await openRooms(page);
  const leave = () =>
    page.evaluate(() => phone?.openStore('market://details?id=com.example.wordharbor'));
  const notifications = page.getByRole('region', { name: 'Notifications' }).getByRole('button');
  const title = (name: string) => page.getByRole('heading', { name }).last();

  await leave();
  for (const name of ['Claim Your Points', 'Sticker Ready']) {
    sendMessage(sandbox.world, await member(), name);
  }
  await expect(notifications).toHaveCount(2);
  await notifications.filter({ hasText: 'Claim Your Points' }).click();
  await expect(title('150 points for you')).toBeVisible();
  await expect(notifications).toHaveCount(0);

  await leave();
  await page.getByRole('button', { name: '‹ Back' }).click();
  await expect(title('Your sticker is ready!')).toBeVisible();
});

test('a member who declines notifications is asked only once', async ({ page }) => {
  await page.goto('/?member=new');
  await answerFirstQuestions(page);
  await page.getByRole('button', { name: 'Allow Notifications' }).click();
  await page.getByRole('button', { name: "Don't allow" }).click();
  const cards = page.getByRole('heading', { name: 'GET REWARDED!' });
  await expect(cards).toBeVisible();
  await page.reload();
  await expect(cards).toBeVisible();
});

test('a half-typed code survives messages and prizes that arrive in the meantime', async ({
  page,
}) => {
  await openRooms(page);
  await control(page, 'close-data');
  await follow(page, 'gleamplay://invite_details');
  await page
    .getByRole('button', { name: /Invite|Verify/ })
    .last()
    .click();
  await page.getByText('Send Code').click();
  const code = page.getByLabel('Security Code');
  await code.fill('1234');

  await page.evaluate(() => phone?.openStore('market://details?id=com.example.wordharbor'));
  await control(page, 'win-contest', { prize: 'points' });
  await control(page, 'offer-bonus', { for: 'reading about a prize' });
  await page.getByRole('region', { name: 'Notifications' }).getByRole('button').click();
  await expect(page.getByRole('heading', { name: 'A Mystery Box Waits' })).toBeVisible();
  await expect(code).toHaveValue('1234');
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(code).toBeHidden();
});
