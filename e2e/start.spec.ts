/*
 * Tests how the app starts: on wide windows, for new members, and while servers fail in different
 * ways. Outages are made in the browser by intercepting the app's fetch requests, so the sandbox
 * itself keeps working and can still be asked for the member. Where a retry would take long, the
 * page's clock is replaced and moved forward.
 */
import type { Locator, Page, Route } from '@playwright/test';
import { expect, goThroughSetup, openRooms, test } from './test';

const earn = (page: Page) => page.getByRole('tab', { name: 'EARN' });

test('a wide window shows the app on a phone, even if it becomes wide later', async ({ page }) => {
  // The first round opens the app in a wide window, the second in a narrow one that is widened
  // afterwards.
  for (const width of [1280, 412]) {
    await page.setViewportSize({ width, height: 900 });
    await openRooms(page);
    await page.setViewportSize({ width: 1280, height: 900 });
    // Polls because the layout may change a moment after the window does.
    await expect.poll(async () => (await page.getByRole('tablist').boundingBox())?.width).toBe(412);
  }
});

test('a new member goes through the setup to the first step, and only once', async ({
  page,
  member,
}) => {
  await page.goto('/');
  await goThroughSetup(page);
  expect((await member()).record).toMatchObject({ gender: 'female', points: 3500 });
  await page.reload();
  await expect(page.getByText('Step 1')).toBeVisible();
});

/**
 * Each outage pairs a way to treat requests with the text a first start has to show. Serving with
 * an empty function leaves a request pending, unlike abort, which fails at once.
 */
const outages: Record<string, { serve: (route: Route) => unknown; text: string }> = {
  'the phone has no network': { serve: (route) => route.abort(), text: 'technical difficulties' },
  'no server answers': { serve: () => {}, text: 'technical difficulties' },
  'the servers are in maintenance': {
    serve: (route) => route.fulfill({ json: { system_maintenance: 'Back at noon' } }),
    text: 'Back at noon',
  },
};

for (const [name, { serve, text }] of Object.entries(outages)) {
  test(`a first start waits while ${name}, and then continues by itself`, async ({ page }) => {
    // The clock is replaced before the app loads, so that its timers follow the jumps made in
    // `waitFor`.
    await page.clock.install();
    await letServers(page, serve);
    await page.goto('/?member=settled');
    await waitFor(page, page.getByText(text));
    await page.unrouteAll();
    await waitFor(page, earn(page));
  });

  test(`a known member can use the app while ${name}`, async ({ page, member }) => {
    await openRooms(page);
    // The outage begins after a complete start, so the app has data to fall back on when it
    // reloads.
    await letServers(page, serve);
    await page.reload();
    await expect(earn(page)).toBeVisible();
    const { points } = (await member()).record;
    await expect(page.getByRole('button', { name: `${points} points` })).toBeVisible();
  });
}

/** Handles the app's requests, except those for the page and its pictures. */
const letServers = (page: Page, serve: (route: Route) => unknown) =>
  page.route('**', (route) =>
    route.request().resourceType() === 'fetch' ? serve(route) : route.continue(),
  );

/** Moves the phone's clock forward until something shows. */
const waitFor = (page: Page, shown: Locator) =>
  expect(async () => {
    // Each attempt adds five seconds on the page's clock but waits just 200 ms in real time.
    await page.clock.fastForward(5000);
    await expect(shown).toBeVisible({ timeout: 200 });
  }).toPass();

test('requests that each server refuses once at the start are retried within half a minute', async ({
  page,
}) => {
  const shown = () => page.getByTestId('HomeRoom').getByRole('heading').allTextContents();
  await openRooms(page);
  // The headings are the measure for the later comparison, so loading must have finished.
  await page.waitForLoadState('networkidle');
  const tiles = await shown();

  const asked = new Set<string>();
  await page.clock.install();
  await page.route('**/*', (route) => {
    const { pathname } = new URL(route.request().url());
    // Requests are told apart by path without host or query, so the first one for a path fails and
    // later ones pass.
    if (route.request().resourceType() !== 'fetch' || asked.has(pathname)) return route.continue();
    asked.add(pathname);
    return route.fulfill({ status: 500, json: { error: 'Internal Server Error' } });
  });
  await page.reload();
  await expect(page.getByRole('tab', { name: 'EARN' })).toBeVisible();
  await page.waitForLoadState('networkidle');
  // Proves that the failures were felt; otherwise the comparison after the retries would mean
  // nothing.
  expect(await shown()).not.toEqual(tiles);
  await page.unrouteAll();
  await page.clock.fastForward(31_000);
  await expect.poll(shown).toEqual(tiles);
  await page.getByRole('tab', { name: 'APPS' }).click();
  await expect(page.getByRole('button', { name: 'Install More Apps' })).toBeVisible();
});
