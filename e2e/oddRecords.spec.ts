import { expect, test } from './test';

type Data = Record<string, unknown>;

const isData = (value: unknown): value is Data =>
  value !== null && typeof value === 'object' && !Array.isArray(value);
const withEach = (data: Data, change: (value: unknown, name: string) => unknown): Data =>
  Object.fromEntries(Object.entries(data).map(([name, value]) => [name, change(value, name)]));

/** Odd records that may appear among good ones. */
const odd: Record<string, (record: Data) => unknown> = {
  'nothing at all': () => null,
  'no names': (record) =>
    withEach(record, (value, name) => (/name|title|text|body/.test(name) ? null : value)),
  'numbers for texts': (record) =>
    withEach(record, (value) => (typeof value === 'string' ? 7 : value)),
};

/** Puts an odd record into every list, at any depth. */
function spoil(data: unknown, oddOne: (record: Data) => unknown): unknown {
  if (isData(data)) return withEach(data, (value) => spoil(value, oddOne));
  if (!Array.isArray(data)) return data;
  const record = data.find(isData);
  const spoiled = data.map((item) => spoil(item, oddOne));
  return record ? [oddOne(record), ...spoiled] : spoiled;
}

for (const [what, oddOne] of Object.entries(odd)) {
  for (const edition of ['gleam-play', 'harbor-city-hockey']) {
    test(`all rooms of ${edition} still work when lists contain records with ${what}`, async ({
      page,
    }) => {
      await page.route('**/*', async (route) => {
        if (route.request().resourceType() !== 'fetch') return route.continue();
        const response = await route.fetch();
        const json = await response.json().catch(() => undefined);
        return route.fulfill(
          json === undefined ? { response } : { response, json: spoil(json, oddOne) },
        );
      });
      await page.goto(`/?member=settled&edition=${edition}`);
      await expect(page.getByRole('tab', { name: 'EARN' })).toBeVisible();
      for (const room of await page.getByRole('tab').allTextContents()) {
        await page.getByRole('tab', { name: room }).click();
        await page.waitForLoadState('networkidle');
        await expect(page.getByText(/did not load/)).toHaveCount(0);
      }
    });
  }
}
