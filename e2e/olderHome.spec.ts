import { control, expect, openRooms, test } from './test';

test('the older home pays once for each return and for each day in a row', async ({
  page,
  member,
}) => {
  await openRooms(page);
  const { record, history } = await member();
  const paid = () => history.map(({ notes, points }) => `${notes.split(' on ')[0]}: ${points}`);

  Object.assign(record, { created_at: new Date().toISOString(), redemption_count: 0, xp: 0 });
  history.length = 0;
  await control(page, 'set-flag', { name: 'home_feed', value: 'feed6' });
  await page.goto('/');

  const comeback = page.getByTestId('ComebackPointsTile');
  await comeback.getByRole('button', { name: 'Collect My Points' }).dblclick();
  await expect(comeback.getByText(/^Come back in/)).toBeVisible();
  await page.goto('/');
  await expect(comeback.getByText(/^Come back in/)).toBeVisible();

  const streak = page.getByTestId('UseDailyTile');
  const claim = streak.getByRole('button', { name: 'Claim Bonus Points' });
  await claim.dblclick();
  await expect(streak.getByText('Come back tomorrow!')).toBeVisible();
  await control(page, 'end-day');
  await control(page, 'give-points', { points: 100 });
  await claim.dblclick();
  await expect
    .poll(paid)
    .toEqual([
      'Use Every Day 2: 500',
      'A gift: 100',
      'Use Every Day 1: 250',
      'Comeback Points - level 0: 25',
    ]);
});
