/*
 * Follows one gift card through price changes made on the server while its screens are open. Each
 * change is followed by a trip to the background and back, after which the screens must show the
 * new price. The settled member's 61,250 points decide which button belongs to the card.
 */
import { comeBack, control, expect, follow, openRooms, press, test } from './test';

const card = 'Corner Bean Coffee Gift Card';

test('a new price shows wherever the card does, and the button of the chosen card follows it', async ({
  page,
}) => {
  await openRooms(page);
  await page.getByRole('tab', { name: 'REWARD' }).click();
  await press(page, card);
  await page.getByRole('radio', { name: '$5', exact: true }).click();
  await page.getByText('Choose Reward').click();
  await page.getByText('Redeem Now!').click();
  // Skips matches that are in the page but hidden.
  const shown = (points: string) => page.getByText(points).filter({ visible: true }).first();
  await expect(shown('45,000 points')).toBeVisible();

  await control(page, 'change-price', { card, points: 55_000 });
  await comeBack(page);
  await expect(shown('55,000 points')).toBeVisible();
  await follow(page, 'gleamplay://rewards_room');
  await expect(shown('55,000')).toBeVisible();
  await expect(page.getByText('Redeem My Reward')).toBeVisible();

  // 55,000 was within the member's 61,250 points, but 65,000 is not, so the redeem button has to
  // go.
  await control(page, 'change-price', { card, points: 65_000 });
  await comeBack(page);
  await expect(page.getByText('Redeem My Reward')).toBeHidden();
  await follow(page, 'gleamplay://prize');
  await expect(page.getByText('Start Earning Now')).toBeVisible();
  await control(page, 'change-price', { card, points: 45_000 });
  await comeBack(page);
  await expect(page.getByText('Redeem Now!')).toBeVisible();
});
