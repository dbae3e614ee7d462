/*
 * Opens the links of the app's route tables and collects screens that crash or hide words. The
 * tables are found on disk while the tests are being declared, so a new routes.ts gets its test
 * without a change here. Each test signs in a developer, builds links from one table and walks
 * through them inside the page.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Routes } from '../src/lib/routes';
import { expect, test } from './test';
import { unreadableWords } from './unreadable';

const src = join(__dirname, '../src');
/**
 * Paths get forward slashes first, so that both filters also work on Windows.
 */
const tables = readdirSync(src, { recursive: true, encoding: 'utf8' })
  .map((file) => file.replaceAll('\\', '/'))
  .filter((file) => file.endsWith('/routes.ts') && file !== 'lib/routes.ts');

/** The screens of sports need an edition with a team. */
const targets = [
  ...tables.map((table) => ({ table, edition: 'gleam-play', scheme: 'gleamplay' })),
  { table: 'sports/routes.ts', edition: 'harbor-city-hockey', scheme: 'breakers' },
];

// The sports table is also among the tables found on disk, so its links are opened in both
// editions.
for (const { table, edition, scheme } of targets) {
  const name = table.replace('/routes.ts', '');
  test(`every link into ${name} opens a screen that can be read in ${edition}`, async ({
    page,
    member,
    sandbox,
  }) => {
    await page.goto(`/?member=settled&edition=${edition}`);
    await expect(page.getByRole('tab', { name: 'EARN' })).toBeVisible();
    // Some screens are for developers only.
    const developer = await member();
    // Both marks are set before the reload, so that the app starts with them.
    developer.record.developer = true;
    sandbox.world.developers.add(developer);
    await page.reload();
    await expect(page.getByRole('tab', { name: 'EARN' })).toBeVisible();

    const { routes } = require(join(src, table)) as { routes: Routes };
    const links = Object.entries(routes).flatMap(([name, { needs = [] }]) => {
      // With needs of ['team'], the query is id=1&slug=1&page=1&title=1&team=1. Each route is
      // opened once without a query and once with it.
      const query = ['id', 'slug', 'page', 'title', ...needs].map((key) => `${key}=1`).join('&');
      return [name, `${name}?${query}`].map((link) => `${scheme}://${link}`);
    });
    const problems = await page.evaluate(
      async ({ links, home, search }) => {
        // A function cannot be passed into the page, so its source is sent and rebuilt here. It
        // must therefore not use anything from outside its own body.
        const unreadableWords = new Function(`return (${search})()`) as () => string[];
        // The timeout is queued within a frame, so it resolves after that frame's callbacks have
        // run.
        const rendered = () =>
          new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
        const found: string[] = [];
        for (const link of links) {
          phone?.openLink(link);
          await rendered();
          if (/went wrong|This (page )?did not load/.test(document.body.textContent)) {
            found.push(`${link} crashes`);
          }
          found.push(...unreadableWords().map((words) => `${link} hides "${words}"`));
          // Going home in between gives each link the same starting screen.
          phone?.openLink(home);
          await rendered();
        }
        return found;
      },
      { links, home: `${scheme}://home`, search: String(unreadableWords) },
    );
    expect(problems).toEqual([]);
  });
}
