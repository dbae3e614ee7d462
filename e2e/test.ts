import { test as base, expect, type Page } from '@playwright/test';
import { type Sandbox, startSandbox } from '../sandbox/server';
import type { Member } from '../sandbox/world';
import { unreadableWords } from './unreadable';

interface Workers {
  /** Each worker has its own servers, so tests can change them. */
  sandbox: Sandbox;
}

interface Tests {
  /** Returns the servers' data of the member on the page's phone. */
  member: () => Promise<Member>;
}

/**
 * A test with its own phone. It also fails if the page logs an error, or if words on the last screen are not
 * readable.
 */
export const test = base.extend<Tests, Workers>({
  sandbox: [
    async ({ browserName: _ }, use) => {
      const sandbox = await startSandbox({ port: 0, dist: process.env.DIST });
      await use(sandbox);
      sandbox.close();
    },
    { scope: 'worker' },
  ],

  baseURL: ({ sandbox }, use) => use(sandbox.address),

  page: async ({ page }, use) => {
    const errors: string[] = [];
    const note = (error: string) => {
      // The browser itself reports failed requests and dropped connections, which are part of some tests.
      const isNetworkFailure = /^(Failed to load resource|WebSocket )/.test(error);
      if (!isNetworkFailure) errors.push(error);
    };
    page.on('pageerror', ({ message }) => note(message));
    page.on('console', (message) => message.type() === 'error' && note(message.text()));
    await use(page);
    expect(errors).toEqual([]);
    expect(await page.evaluate(unreadableWords)).toEqual([]);
  },

  member: ({ page, sandbox }, use) =>
    use(async () => {
      const deviceId = await page.evaluate(() => phone?.deviceId);
      const member = sandbox.world.find({ deviceId });
      if (!member) throw new Error('This phone has not signed in');
      return member;
    }),
});

/** Calls a control of the sandbox, such as 'pass-time' or 'faults', for the member of this phone. */
export async function control(page: Page, name: string, data: object = {}) {
  const device_id = await page.evaluate(() => phone?.deviceId);
  await page.request.post(`/sandbox/${name}`, { data: { ...data, device_id } });
}

/** Presses the first button of this name. */
export const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).first().click();

/** Opens a link on the phone, as from another app. */
export const follow = (page: Page, link: string) =>
  page.evaluate((address) => phone?.openLink(address), link);

/** Puts the app in the background and returns to it. */
export async function comeBack(page: Page) {
  await page.evaluate(() => phone?.openSettings('android.settings.SETTINGS'));
  await page.locator('phone-screen').getByRole('button', { name: 'Back' }).click();
}

/** Opens the app with a member who has completed the setup, and waits for the rooms. */
export async function openRooms(page: Page) {
  await page.goto('/?member=settled');
  await expect(page.getByRole('tab', { name: 'EARN' })).toBeVisible();
}

/** Has the same effect as a code that the member enters: it opens their orders and personal data. */
export async function verifyPhone(page: Page) {
  await control(page, 'open-data');
  await page.reload();
}

/** Answers the first questions of the setup. */
export async function answerFirstQuestions(page: Page) {
  await page.getByRole('radio', { name: 'Female', exact: true }).click();
  await page.getByRole('radio', { name: '36' }).click();
  await page.getByRole('button', { name: 'Next' }).click();
}

/** Completes the setup, and waits for the first step after it. */
export async function goThroughSetup(page: Page) {
  await answerFirstQuestions(page);
  await page.getByRole('button', { name: 'Allow Notifications' }).click();
  await page.getByRole('button', { name: 'Allow', exact: true }).click();
  await page.getByRole('radio', { name: 'Corner Bean Coffee' }).click();
  await page.getByRole('button', { name: 'Next' }).click();
  await expect(page.getByRole('heading', { name: 'Great start!' })).toBeVisible();
  await page.getByRole('button', { name: 'Continue On' }).click();
  await expect(page.getByText('Step 1')).toBeVisible();
}

export { expect };
