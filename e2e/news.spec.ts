import type { Page, Route } from '@playwright/test';
import { articles } from '../sandbox/catalog/articles';
import { expect, test } from './test';

const openFeed = (page: Page) =>
  page.goto('/?member=settled&edition=harbor-city-hockey&link=breakers://feed');

test('each article is shown once and in order, even if the feed is refreshed while a page loads', async ({
  page,
}) => {
  // On a screen this high, all articles are loaded and rendered.
  await page.setViewportSize({ width: 412, height: 6000 });
  const late = new Promise<Route>((resolve) =>
    page.route(/content\.json.*[?&]page=2&/, resolve, { times: 1 }),
  );
  await openFeed(page);
  const nextPage = await late;
  await page.getByRole('button', { name: 'Refresh' }).click();
  const cards = page.getByTestId('Base Content Tile');
  await expect(cards).toHaveCount(articles.length);

  await nextPage.continue();
  await (await nextPage.request().response())?.finished();
  await expect(cards).toContainText(articles.map(([title]) => title));
  await expect(cards).toHaveCount(articles.length);
});

test('a long article opens in the app, a short one as a web page without access to the app', async ({
  page,
}) => {
  await openFeed(page);
  await page.getByText('Late winner sends the crowd home singing').click();
  await expect(page.getByTestId('NewsArticle')).toContainText('by Maya Lindqvist');
  await page.getByRole('button', { name: 'Back' }).click();

  await page.getByText('Schedule for the coming weeks is out').click();
  const frame = page.frameLocator('iframe[title="Web page"]');
  await expect(frame.getByRole('heading')).toHaveText('Schedule for the coming weeks is out');
  const stored = frame.locator('body').evaluate(() => localStorage.length);
  await expect(stored).rejects.toThrow('sandboxed');
});
