import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Routes } from '../src/lib/routes';
import { expect, openRooms, test } from './test';

const src = join(__dirname, '../src');
const tables = readdirSync(src, { recursive: true, encoding: 'utf8' }).filter(
  (file) => file.endsWith('/routes.ts') && file !== 'lib/routes.ts',
);

for (const table of tables) {
  test(`every link into ${table.replace('/routes.ts', '')} opens without a crash`, async ({
    page,
    member,
    sandbox,
  }) => {
    await openRooms(page);
    // Some screens are for developers only.
    const developer = await member();
    developer.record.developer = true;
    sandbox.world.developers.add(developer);
    await page.reload();
    await expect(page.getByRole('tab', { name: 'EARN' })).toBeVisible();

    const { routes } = require(join(src, table)) as { routes: Routes };
    const links = Object.entries(routes).flatMap(([name, { needs = [] }]) => {
      const query = ['id', 'page', 'title', ...needs].map((key) => `${key}=1`).join('&');
      return [name, `${name}?${query}`];
    });
    const crashed = await page.evaluate(async (links) => {
      const drawn = () =>
        new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
      for (const link of links) {
        phone?.openLink(`gleamplay://${link}`);
        await drawn();
        if (document.body.textContent.includes('Something went wrong')) return link;
        phone?.openLink('gleamplay://home');
        await drawn();
      }
    }, links);
    expect(crashed).toBeUndefined();
  });
}
