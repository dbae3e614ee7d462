/*
 * Answers surveys in the list, after a failure and on the tiles of the rooms. The catalogue of
 * questions is not consulted: `answer` looks at which controls are visible and picks something
 * that fits. Progress is read from the counter on the screen, and payment from the balance.
 */
import type { Page } from '@playwright/test';
import { expect, follow, openRooms, press, test } from './test';

/** Answers the current question, whatever its type, and waits until it is replaced. */
async function answer(page: Page) {
  // Kept to recognise at the end that another question has taken its place.
  const question = await page.getByRole('heading').last().textContent();
  const slider = page.getByLabel('Answer', { exact: true });
  const choices = page.getByRole('radio').or(page.getByRole('checkbox'));
  const chip = page.getByRole('button', { name: 'Yoga' });
  // A question with a No button is answered by that press alone; the others need Next.
  if (await page.getByRole('button', { name: 'No', exact: true }).isVisible())
    await press(page, 'No');
  else {
    if (await slider.isVisible()) await slider.click();
    else await choices.or(chip).last().click();
    await press(page, 'Next');
  }
  await expect(page.getByRole('heading', { name: question ?? '' })).toHaveCount(0);
}

test('all surveys pay, and complete the survey activity', async ({ page, member }) => {
  await openRooms(page);
  await page.getByText('Share your opinion!').first().click();
  // The numbers of questions in the three surveys, in the order they are offered.
  for (const questions of [5, 3, 3]) {
    await press(page, 'Start Survey');
    for (let count = 0; count < questions; count += 1) {
      // The counter shows the questions already answered: a survey of five goes from 0 / 5 to 4 /
      // 5.
      await expect(page.getByText(`${count} / ${questions}`)).toBeVisible();
      await answer(page);
    }
    await press(page, 'Back to Surveys');
  }
  // That is 18,500 more than the 61,250 points at the start.
  await expect(page.getByLabel('79750 points')).toBeVisible();
  expect((await member()).record.points).toBe(79_750);

  await follow(page, 'gleamplay://home');
  await page.getByRole('tab', { name: 'APPS' }).click();
  await page.getByText('MORE POINTS', { exact: true }).click();
  // Shows that the list has loaded, so the missing survey activity below means it was completed.
  await expect(page.getByText('Win The Hourly Prize')).toBeVisible();
  await expect(page.getByText('Take Surveys')).toBeHidden();
});

test('after a failure, a survey continues at the same question', async ({ page, baseURL }) => {
  await openRooms(page);
  await follow(page, 'gleamplay://om_surveys/home');
  await press(page, 'Start Survey');
  await answer(page);
  // Chosen by hand, because `answer` would wait for the question to be replaced, and this one is
  // about to fail.
  await page.getByRole('radio').first().click();
  const fault = { method: 'POST', path: '/surveys/api/v1/player_answers', drop: true, times: 1 };
  await page.request.post(`${baseURL}/sandbox/faults`, { data: fault });
  await press(page, 'Next');
  await expect(page.getByText('Survey ended!')).toBeVisible();
  await press(page, 'OK');
  await expect(page.getByLabel('Leave the survey')).toBeHidden();
  await press(page, 'Complete Survey');
  // The first answer was kept and the second was lost, so one of five is done.
  await expect(page.getByText('1 / 5')).toBeVisible();
});

test('after two quick questions, the next one comes after a pause, in both rooms', async ({
  page,
}) => {
  await openRooms(page);
  const tile = page.getByTestId('SurveysQuestionTileView').filter({ visible: true });
  await tile.getByRole('button', { name: 'Yes' }).click();
  await tile.getByRole('radio', { name: 'Rarely' }).click();
  await tile.getByRole('button', { name: 'Submit Answer' }).click();
  // Two answers in a row leave the tile without a question for now.
  await expect(tile.getByRole('heading')).toHaveCount(0);
  await page.getByRole('tab', { name: 'APPS' }).click();
  await page.getByText('MORE POINTS', { exact: true }).click();
  await expect(tile.getByRole('heading')).toHaveText('What do you play on your phone?');
});
