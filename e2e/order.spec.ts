import { expect, test, verifyPhone } from './test';

test('a gift card is chosen, ordered and paid once', async ({ page, member, sandbox }) => {
  await page.goto('/?member=settled&link=gleamplay://prizes');
  await verifyPhone(page);
  await page.getByText('Select Reward', { exact: true }).first().click();
  await page.getByText('$5', { exact: true }).last().click();
  await page.getByText('Choose Reward').click();
  await page.getByText('Redeem Now!').click();

  await page.getByText('SCROLL TO BOTTOM').click();
  await page.getByRole('checkbox').click();
  await page.getByText('I Agree To These Terms').click();

  const request = page.getByText('Request Gift Card');
  const order = { method: 'POST', path: '/api/v3/redemptions' };
  const { deviceId: device_id } = await page.evaluate(() => ({ deviceId: phone?.deviceId }));
  await page.request.post(`${sandbox.address}/sandbox/faults`, {
    data: { ...order, device_id, status: 500, times: 1 },
  });
  await request.click();
  await page.getByText('OK', { exact: true }).click();
  await request.dblclick();

  await expect(page.getByText('ALL DONE!')).toBeVisible();
  expect((await member()).record.points).toBe(61_250 - 45_000);
  await page.goto('/');
  await expect(page.getByLabel('16250 points').first()).toBeVisible();
});
