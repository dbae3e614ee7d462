import type { Page } from '@playwright/test';
import { control, expect, goThroughSetup, press, test } from './test';

/** Presses a button of the simulated phone, outside our app. */
const pressOnPhone = (page: Page, name: string | RegExp) =>
  page.locator('phone-screen').getByRole('button', { name }).click();

test('a new member takes all steps to the first gift card', async ({ page, member, sandbox }) => {
  test.slow();
  const celebrate = async (step: string) => {
    await expect(page.getByRole('heading', { name: step })).toBeVisible();
    await press(page, 'Continue On');
  };
  await page.goto('/?member=new');
  await goThroughSetup(page);

  for (const app of ['Frontier Forts', 'Starfall Slots', 'Blossom Blocks']) {
    await press(page, app);
    await press(page, /^Try it now/);
    if (app === 'Frontier Forts') await press(page, 'Approve');
    await pressOnPhone(page, 'Install');
    await pressOnPhone(page, 'Open');
    await pressOnPhone(page, 'Back to the app');
  }
  await celebrate('Step 1');

  await press(page, /^Enable App Tracking/);
  await page.getByRole('switch').click();
  await pressOnPhone(page, /Back/);
  await celebrate('Step 2');

  await page.getByTestId('ActivityGroupChallenge').nth(1).click();
  await pressOnPhone(page, 'Use it for 5 minutes');
  await pressOnPhone(page, 'Use it for 1 minute');
  const dayOfUse = page.waitForResponse(
    (answer) => answer.url().includes('/v2/actions.json') && answer.request().method() === 'POST',
  );
  await pressOnPhone(page, 'Back to the app');
  const report = { method: 'PUT', path: '/orbexa/api/v2/offer_challenge/*' };
  const device_id = await page.evaluate(() => phone?.deviceId);
  await page.request.post('/sandbox/faults', {
    data: { ...report, device_id, drop: true, times: 1 },
  });
  await press(page, 'YES');
  await press(page, 'OK');
  await page.getByRole('button', { name: 'YES' }).dblclick();
  await expect(page.getByText('COMPLETED').first()).toBeVisible();
  // The last goal ends the step while the member is still being thanked.
  await control(page, 'take-step');
  await expect(page.getByText('COMPLETE!')).toBeVisible();
  await press(page, 'Continue');
  await celebrate('Step 3');

  // If the day of use were reported later, it would count for the next day.
  await dayOfUse;
  sandbox.world.passTime(await member(), 24 * 60 * 60_000);
  await page.getByTestId('UsageCarousel').getByRole('button').first().click();
  await press(page, /^Use it NOW/);
  await pressOnPhone(page, 'Use it for 5 minutes');
  await pressOnPhone(page, 'Back to the app');
  await celebrate('Step 4');

  await press(page, 'Redeem My $5 Gift Card');
  await page.getByLabel('YOUR PHONE NUMBER').fill('6025550177');
  await press(page, /^Text Me/);
  await page.getByLabel('CONFIRMATION CODE').fill('123456');
  await press(page, 'Confirm My Account');
  await page.getByLabel('FIRST NAME').fill('Tess');
  await page.getByLabel('LAST NAME').fill('Ting');
  await press(page, 'Save & Continue');
  await page.getByText('SCROLL TO BOTTOM').click();
  await page.getByRole('checkbox').click();
  await page.getByText('I Agree To These Terms').click();
  await page.getByText('Request Gift Card').click();
  await expect(page.getByText('ALL DONE!')).toBeVisible();
  await page.goto('/');
  await expect(page.getByRole('tab', { name: 'EARN' })).toBeVisible();
});
