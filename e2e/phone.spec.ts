/*
 * Checks that the balance on screen catches up with points credited while the app could not show
 * them. The tests change the member in the sandbox directly, then wait for the button with the new
 * total. One does so with the connection cut and behind the settings, the other while an installed
 * app is in use.
 */
import { MINUTE } from '../sandbox/time';
import { expect, openRooms, press, test } from './test';

test('points credited while the app is in the background or offline show up later, and count for the daily bonus', async ({
  page,
  member,
  sandbox,
}) => {
  // Replaced whenever a socket opens, so it cuts the latest connection. The route has to be in
  // place before the page connects.
  let cut = () => {};
  let isOpen = true;
  await page.routeWebSocket(/\/realtime\/app/, (socket) => {
    if (!isOpen) return void socket.close();
    const server = socket.connectToServer();
    cut = () => {
      server.close();
      socket.close();
    };
  });
  await openRooms(page);
  const { record } = await member();
  const isShown = (points: number) =>
    expect(page.getByRole('button', { name: `${points} points` })).toBeVisible();
  await isShown(61_250);

  record.points += 1000;
  sandbox.world.passTime(await member(), 0.25 * MINUTE);
  await isShown(62_250);

  // New sockets are refused before the old one is cut, so a quick reconnection cannot deliver the
  // gift early.
  isOpen = false;
  cut();
  sandbox.world.credit(await member(), 500, 'A gift');
  isOpen = true;
  await isShown(62_750);

  await page.evaluate(() => phone?.openSettings(''));
  sandbox.world.credit(await member(), 6000, 'A gift');
  await page.getByRole('button', { name: '‹ Back' }).click();
  // 62,750 and 6000 make 68,750; the other 2500 are the daily bonus.
  await isShown(71_250);
});

test('apps are installed from the store and used while ours is in the background', async ({
  page,
  member,
}) => {
  await openRooms(page);
  await page.evaluate(() => phone?.openStore('market://details?id=com.example.wordharbor'));
  await press(page, 'Install');
  await press(page, 'Open');
  await press(page, 'Use it for 5 minutes');
  await press(page, 'Use it for 1 minute');
  await expect(page.getByText('Used today: 6 min')).toBeVisible();

  const { record } = await member();
  record.points += 1000;
  await press(page, 'Back to the app');
  // The record is read at this point, so points already credited for using the app are included.
  await expect(page.getByRole('button', { name: `${record.points} points` })).toBeVisible();
  expect(await page.evaluate(() => phone?.installedApps())).toEqual(['com.example.wordharbor']);
});

test('data that did not load arrive as soon as there is a connection again', async ({ page }) => {
  await openRooms(page);
  await page.context().setOffline(true);
  await page.getByRole('tab', { name: 'REWARD' }).click();
  await expect(page.getByText('This list did not load.')).toBeVisible();
  await page.context().setOffline(false);
  await expect(page.getByText('Select Reward', { exact: true }).first()).toBeVisible();
});
