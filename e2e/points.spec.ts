/*
 * Fills a member's history with 1790 days and counts the rendered rows before and after scrolling.
 */
import { expect, openRooms, test } from './test';

test('a history of five years shows more days only as the member scrolls', async ({
  page,
  member,
}) => {
  await openRooms(page);
  const { history } = await member();
  for (let days = 10; days < 1800; days += 1) {
    const date = new Date(Date.now() - days * 86_400_000).toISOString();
    history.push({ date, points: 4321, notes: 'Apps used', type: 'app_usage' });
  }
  await page.goto('/?link=gleamplay://points?page=Daily%20Points');
  const rows = page.getByTestId('DailyPoints').getByText('4,321/5k');
  await expect(rows.nth(10)).toBeAttached();
  // Gives a list that is still growing time to do so before its rows are counted.
  await page.waitForTimeout(1000);
  const first = await rows.count();
  expect(first).toBeLessThan(60);

  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 2000);
  // Indexes start at 0, so this row exists once there is one more than before.
  await expect(rows.nth(first)).toBeAttached();
  expect(await rows.count()).toBeLessThan(120);
});
