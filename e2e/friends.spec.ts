import { expect, follow, openRooms, test, verifyPhone } from './test';

test('a friend installs the app from an invitation, shares a name and receives a cheer', async ({
  page,
  context,
  browser,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openRooms(page);
  await verifyPhone(page);
  await follow(page, 'gleamplay://recruit_progress');
  await page.getByRole('button', { name: 'Invite Friends Now' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  const invitation = await page.evaluate(() => navigator.clipboard.readText());

  const friend = await browser.newPage();
  await friend.goto(invitation.slice(invitation.indexOf('http')));
  await friend.getByRole('radio', { name: 'Female', exact: true }).click();
  await friend.getByRole('radio', { name: '36' }).click();
  await friend.getByRole('button', { name: 'Next' }).click();
  await expect(friend.getByText(/^Lets let Tess know/)).toBeVisible();
  await friend.getByRole('textbox', { name: 'First name' }).fill('Anna');
  await friend.getByRole('button', { name: "Let's Go!" }).click();
  await expect(friend.getByRole('heading', { name: 'Get notified.' })).toBeVisible();

  await page.goto('/?link=gleamplay://recruit_progress?page=cheers');
  await expect(page.getByText('Anna')).toBeVisible();
  await page.getByRole('button', { name: 'Cheer', exact: true }).first().click();
  await expect(page.getByText('Cheer Again')).toBeVisible();
  await expect(friend.getByText('A friend cheers for you!')).toBeVisible();
  await friend.close();
});
