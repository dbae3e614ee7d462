import type { Page } from '@playwright/test';
import { expect, follow, openRooms, press, test } from './test';

const tab = (page: Page, name: string) => page.getByRole('tab', { name, selected: true });
test('a link that starts the app opens its screen above the rooms', async ({ page }) => {
  await page.goto('/?member=settled&link=gleamplay://userSettings');
  await expect(page.getByLabel('First Name')).toBeVisible();
  await press(page, 'Back');
  await expect(tab(page, 'EARN')).toBeVisible();
  await expect(page.getByLabel('First Name')).toBeHidden();
});

test('a link that starts the app after a phone was folded opens its screen', async ({ page }) => {
  await openRooms(page);
  const restart = page.waitForEvent('load');
  await page.setViewportSize({ width: 344, height: 882 });
  await restart;
  await expect(tab(page, 'EARN')).toBeVisible();
  await page.goto('/?link=gleamplay://userSettings');
  await expect(page.getByLabel('First Name')).toBeVisible();
});

test('a link that is opened while the app starts waits for the screens', async ({ page }) => {
  await page.route('**/login/adid', async (route) => {
    await follow(page, 'gleamplay://userSettings');
    await route.continue();
  });
  await page.goto('/?member=settled');
  await expect(page.getByLabel('First Name')).toBeVisible();
});

test('links open screens and rooms of the running app, and back and home close them', async ({
  page,
}) => {
  await page.goto('/?member=settled');
  await page.getByRole('tab', { name: 'APPS' }).click();
  await follow(page, 'gleamplay://more');
  await follow(page, 'gleamplay://userSettings');
  await expect(page.getByLabel('First Name')).toBeVisible();

  await press(page, 'Back');
  await expect(page.getByLabel('First Name')).toBeHidden();
  await expect(page.getByRole('link', { name: 'My Points' })).toBeVisible();
  await press(page, 'Back');
  await expect(tab(page, 'APPS')).toBeVisible();

  await follow(page, 'gleamplay://more');
  await follow(page, 'gleamplay://userSettings');
  await press(page, 'Home');
  await expect(tab(page, 'EARN')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Back' })).toBeHidden();

  await follow(page, 'gleamplay://more');
  await follow(page, 'gleamplay://trophy_room');
  await expect(tab(page, 'WINS')).toBeVisible();
});

test('the Enter key works in the menu', async ({ page }) => {
  await page.goto('/?member=settled&link=gleamplay://more');
  const row = page.getByRole('link', { name: 'My Points' });
  await row.press('Enter');
  await expect(row).toBeHidden();
});

test('home opens the first room from its top', async ({ page }) => {
  await openRooms(page);
  const room = page.getByTestId('HomeRoom');
  await room.evaluate((element) => {
    element.scrollTop = 200;
  });
  await follow(page, 'gleamplay://more');
  await follow(page, 'gleamplay://userSettings');
  await press(page, 'Home');
  await expect(room).toBeVisible();
  await expect.poll(() => room.evaluate(({ scrollTop }) => scrollTop)).toBe(0);
});

test('pressing the points opens them, and pressing them again closes them', async ({ page }) => {
  await page.goto('/?member=settled');
  const points = page.getByTestId('Toolbar Points').last();
  await points.click();
  await expect(tab(page, 'EARN')).toBeHidden();
  await points.click();
  await expect(tab(page, 'EARN')).toBeVisible();
});

test('each tab shows its room, and editions with a team have the tab TEAM', async ({ page }) => {
  for (const [edition, scheme, names, teamRoom] of [
    ['gleam-play', 'gleamplay', ['EARN', 'APPS', 'REWARD', 'WINS', 'PROFILE'], 'EARN'],
    [
      'harbor-city-hockey',
      'breakers',
      ['EARN', 'APPS', 'REWARD', 'TEAM', 'WINS', 'PROFILE'],
      'TEAM',
    ],
  ] as const) {
    await page.goto(`/?member=settled&edition=${edition}`);
    await expect(page.getByRole('tab')).toHaveText([...names]);
    await page.getByRole('tab', { name: 'REWARD' }).click();
    await expect(page.getByTestId('RewardsRoom')).toBeVisible();
    await expect(page.getByTestId('HomeRoom')).toBeHidden();
    await follow(page, `${scheme}://team_room`);
    await expect(tab(page, teamRoom)).toBeVisible();
  }
});
