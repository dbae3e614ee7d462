/*
 * Covers the team screens: roster, favourites, schedule, news feed and the choice of a team.
 * Expected names and game times come from the same sandbox catalogue that is used on the server
 * side, or are written out for the Harbor City team. Faults and jumps in time are sent to the
 * sandbox, and the tests then watch how the open screens react. Faults set here without a number
 * of times stay until `mend` is called.
 */
import type { Page } from '@playwright/test';
import { gamesOf } from '../sandbox/catalog/games';
import { findTeam, rosterOf } from '../sandbox/catalog/teams';
import { control, expect, follow, press, test } from './test';

const roster = '/sports/api/v1/sports_data/team_roster';

const openTeamApp = (page: Page, link: string) =>
  page.goto(`/?member=settled&edition=harbor-city-hockey&link=breakers://${link}`);
const mend = (page: Page) => page.request.delete('/sandbox/faults');
/**
 * Names the first player of a team's roster, or gives an empty string if the team is unknown or
 * has no players.
 */
const playerOf = (slug: string) => {
  const team = findTeam(slug);
  return (team && rosterOf(team)[0]?.full_name) ?? '';
};
/**
 * Takes the last heart in the page, as there can be several.
 */
const heart = (page: Page) => page.getByRole('checkbox', { name: 'Favorite' }).last();

/**
 * Searches the roster by jersey number and opens the player found.
 */
async function openPlayer(page: Page, number: string, name: string) {
  const field = page.getByPlaceholder('Search by name or jersey number');
  await field.fill(number);
  await field.press('Enter');
  const found = page.getByTestId('RosterList').getByRole('button', { name: /#/ });
  // A list of one pattern matches exactly one element, so this waits until the search has narrowed
  // the roster to this player. Clicking earlier could meet several rows.
  await expect(found).toHaveText([new RegExp(name)]);
  await found.click();
}

test('a player is found by jersey number, followed, and shown in all lists of favourites', async ({
  page,
}) => {
  await openTeamApp(page, 'myteam');
  await openPlayer(page, '44', 'Evan Griffin');
  await heart(page).click();
  await expect(heart(page)).toBeChecked();

  // Looks in the list of favourites first and then at the tile on the team tab. It runs again
  // after a reload, when nothing is left in the running app's memory.
  const isFavorite = async () => {
    await follow(page, 'breakers://my_favorites');
    const favorites = page.getByTestId('MyFavorites');
    await expect(favorites).toContainText(/HARBOR CITY BREAKERS.*Evan Griffin/);
    await expect(heart(page)).toBeChecked();
    await follow(page, 'breakers://home');
    await page.getByRole('tab', { name: 'TEAM' }).click();
    await expect(page.getByTestId('PlayersTileView')).toContainText('Evan Griffin');
  };
  await isFavorite();
  await page.reload();
  await isFavorite();
});

test('a heart fills only if the server accepted it, and can be pressed again', async ({ page }) => {
  await openTeamApp(page, 'myteam');
  await openPlayer(page, '55', 'Hugo Hayes');
  // The first fault answers with an error, the second gives no answer at all; the heart must stay
  // empty after both.
  for (const fault of [{ status: 500 }, { drop: true }]) {
    await control(page, 'faults', { method: 'POST', path: '/subscriptions.json', ...fault });
    await heart(page).click();
    // The heart has to be enabled again, or the next round could not press it.
    await expect(heart(page)).toBeEnabled();
    await expect(heart(page)).not.toBeChecked();
    await mend(page);
  }
  await heart(page).click();
  await expect(heart(page)).toBeChecked();
  await heart(page).click();
  await expect(heart(page)).not.toBeChecked();
  await page.reload();
  await follow(page, 'breakers://my_favorites');
  // Waits for the loaded screen first, because the name would also be absent from a screen that is
  // still empty.
  await expect(page.getByTestId('MyFavorites')).toContainText('TEAMS');
  await expect(page.getByText('Hugo Hayes')).toHaveCount(0);
});

test('the roster loads after an outage, and stays during the next one', async ({ page }) => {
  await openTeamApp(page, 'home');
  await expect(page.getByRole('tab', { name: 'TEAM' })).toBeVisible();
  // Set after the start and before the roster is opened, so the outage hits the first load of the
  // list.
  await control(page, 'faults', { path: roster, status: 502 });
  await follow(page, 'breakers://myteam');
  await expect(page.getByText('This list did not load.')).toBeVisible();
  await mend(page);
  // Nothing is pressed here: the list has to load by itself once time has passed.
  await control(page, 'pass-time', { minutes: 1 });
  await expect(page.getByText('Evan Griffin')).toBeVisible();

  await control(page, 'faults', { path: roster, status: 502 });
  // Listening starts before the press, so a fast response is not missed. Its status proves that
  // the refresh really failed before the old roster is looked for.
  const answer = page.waitForResponse(/team_roster/);
  await press(page, 'Refresh');
  expect((await answer).status()).toBe(502);
  await expect(page.getByText('Evan Griffin')).toBeVisible();
});

test('the score of a game that begins while the app is open is shown everywhere', async ({
  page,
}) => {
  await openTeamApp(page, 'home');
  await page.getByRole('tab', { name: 'TEAM' }).click();
  const tile = page.getByTestId('TeamScheduleTileView');
  // Depending on the time of day, a game may already be running when the test starts.
  await expect(tile).toContainText(/NEXT GAME|Period/);

  const team = findTeam('nhl-harbor-city-breakers');
  const next =
    team && gamesOf(team, Date.now()).find((game) => game.game_status_internal === 'scheduled');
  const wait = Date.parse(next?.game_start_time ?? '') - Date.now();
  // Jumps to an hour after the start. For a game that begins in 90.5 minutes, that is 91 + 60 =
  // 151 minutes.
  await control(page, 'pass-time', { minutes: Math.ceil(wait / 60_000) + 60 });
  const isLive = /Period 2.*LAST PLAY {2}\w+/;
  await expect(tile).toContainText(isLive);

  await follow(page, 'breakers://myteam?page=schedule');
  const schedule = page.getByTestId('TeamSchedule');
  await expect(schedule).toContainText(isLive);
  await schedule.getByText('Game Detail >').last().click();
  await expect(page.getByText('Play By Play')).toBeVisible();
  // Now about two hours after the start, the game has to be in its third period.
  await control(page, 'pass-time', { minutes: 60 });
  await expect(page.getByText('Period 3').last()).toBeVisible();
});

test('the news feed contains the next game, the division and the favourite players', async ({
  page,
}) => {
  // On a screen this high, all items are rendered.
  await page.setViewportSize({ width: 412, height: 9000 });
  await openTeamApp(page, 'feed');
  await expect(page.getByTestId('ScheduleGame')).toContainText('Breakers');
  await expect(page.getByTestId('StandingsWidget')).toContainText('Eastern Bay Standings');
  await expect(page.getByTestId('RosterCarousel')).toContainText('View All My Favorites');
  const player = page.getByTestId('FavoritePlayerTile');
  // Remembered so that the same player can be expected when the feed is opened again.
  const name = await player.getByRole('button').first().innerText();

  await player.getByRole('button', { name: 'Stats' }).click();
  await expect(page.getByRole('tab', { name: 'Stats', selected: true })).toBeVisible();
  await follow(page, 'breakers://home');
  await follow(page, 'breakers://feed');
  // Compares the rendered text, because the name was read with innerText, which can differ from
  // textContent.
  await expect(player.getByRole('button').first()).toHaveText(name, { useInnerText: true });
});

test('the edition for a whole league follows the team that the member picks', async ({ page }) => {
  await page.goto('/?member=settled&edition=gridiron-universal&link=gridiron://my_favorites');
  await expect(page.getByText('No Favorites Selected')).toBeVisible();
  await press(page, 'Add');
  // Before the member picks a team, the roster on offer is that of the Seahawks.
  await expect(page.getByTestId('RosterList')).toContainText(playerOf('nfl-seattle-seahawks'));

  await follow(page, 'gridiron://more');
  await page.getByText('Choose Team').click();
  await page.getByRole('radio', { name: 'Green Bay Packers' }).click();
  await press(page, 'Save');
  await expect(page.getByRole('tab', { name: 'TEAM', selected: true })).toBeVisible();
  await follow(page, 'gridiron://myteam');
  await expect(page.getByTestId('RosterList').last()).toContainText(
    playerOf('nfl-green-bay-packers'),
  );
});
