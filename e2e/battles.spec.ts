import type { Page } from '@playwright/test';
import { control, expect, follow, press, test } from './test';

const play = (page: Page, score: number) =>
  control(page, 'battle-turn', { game: 'Hoop Heroes', score });
/** Opens the battles at the beginning of an hour, so that they don't end during the test. */
async function openBattles(page: Page) {
  await page.goto('/?member=settled&edition=harbor-city-hockey');
  await expect(page.getByRole('tab', { name: 'EARN' })).toBeVisible();
  await control(page, 'pass-time', { minutes: 60 - new Date().getMinutes() });
  await page.goto('/?edition=harbor-city-hockey&link=breakers://app_battle');
}

test('a battle is joined in its app, and its leaderboard follows each turn', async ({ page }) => {
  await openBattles(page);
  await press(page, /^Join The Battle!/);
  await expect(page.getByText('Turns Remaining: 5/30')).toBeVisible();

  const join = page.getByRole('button', { name: /^Join The Battle!/ });
  await join.dblclick({ delay: 80 });
  await press(page, /^Install & Battle/);
  await press(page, 'Approve');
  await press(page, 'Install');
  await play(page, 600);
  await press(page, 'Open');
  await press(page, 'Back to the app');
  await expect(page.getByText('Turns Remaining: 4/30')).toBeVisible();
  await expect(page.getByTestId('AppBattleLeaderboard').getByText('+600')).toBeVisible();
  await expect(page.getByTestId('Toolbar Points').last()).toHaveText('61,300');

  await press(page, /^Join The Battle!/);
  await press(page, 'Back to the app');
  await play(page, 2400);
  await expect(page.getByText('Woohoo 1st place!')).toBeVisible();

  await play(page, 100);
  await expect(page.getByTestId('AppBattleLeaderboard').getByText('+3,100')).toBeVisible();
  await press(page, 'Back');
  await expect(page.getByRole('button', { name: /Hoop Heroes Showdown \+3,100$/ })).toBeVisible();
});

test('each hour has new battles, and past ones show their winner', async ({ page }) => {
  await openBattles(page);
  await expect(page.getByText('No battles found.')).toBeVisible();
  await play(page, 2600);
  await control(page, 'pass-time', { minutes: 60 });
  await press(page, /Hoop Heroes Showdown \+2,600$/);
  await expect(page.getByText(/^Battle Ended /)).toBeVisible();
  await expect(page.getByText(/ won!$/)).toBeVisible();
  await press(page, 'Back');

  await page.getByRole('tab', { name: 'SCHEDULE' }).click();
  await press(page, 'Join');
  await expect(page.getByText('Turns Remaining: 5/30')).toBeVisible();
});

test('battles are loaded again after an outage, and pause once the daily limit is reached', async ({
  page,
}) => {
  const deleteFaults = () => page.request.delete('/sandbox/faults');
  const leaveAndReturn = () => control(page, 'pass-time', { minutes: 1 });
  const battle = page.getByText('Gem Canyon Showdown').first();

  await page.goto('/?member=settled');
  await control(page, 'faults', { path: '/orbexa/api/v1/battle/*', status: 500 });
  await follow(page, 'gleamplay://app_battle');
  await expect(page.getByText('Battles Happening Now')).toBeVisible();
  await expect(battle).toBeHidden();
  await deleteFaults();
  await leaveAndReturn();
  await expect(battle).toBeVisible();

  const path = '/rewards/daily_points_by_type.json';
  await control(page, 'faults', { path, status: 200, body: '{"app_battle": 10000}' });
  await leaveAndReturn();
  await expect(page.getByText('Beast Mode!')).toBeVisible();
  await deleteFaults();
  await leaveAndReturn();
  await expect(battle).toBeVisible();
});
