/*
 * Plays trivia games, rates questions and writes a new one, checking what is paid for each.
 * `answer` reads the question on the screen and looks up its options in a map built from the
 * sandbox's catalogue, so a test can choose to be right or wrong whatever question comes. `spoil`
 * replaces or drops one response, which shows whether a repeated action is paid or saved
 * correctly.
 */
import type { Page } from '@playwright/test';
import { questions, tryouts } from '../sandbox/catalog/triviaQuestions';
import { control, expect, follow, test } from './test';

const open = (page: Page, route: string) =>
  page.goto(`/?member=settled&edition=harbor-city-hockey&link=breakers://${route}`);
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const back = (page: Page) => button(page, 'Back').click();

/**
 * Maps the text of a question to one right and one wrong option. Entries of the tryouts carry
 * another value in front, which is skipped.
 */
const answers = new Map([
  ...questions.map(([question, right, wrong]) => [question, { right, wrong }] as const),
  ...tryouts.map(([, question, right, wrong]) => [question, { right, wrong }] as const),
]);

async function answer(page: Page, kind: 'right' | 'wrong') {
  const question = await page.getByRole('heading').last().textContent();
  await button(page, answers.get(question ?? '')?.[kind] ?? '').click();
}

/** Plays the ten questions of a game. */
async function play(page: Page, right: number) {
  // The right answers come first: with 7, questions 1 to 7 are answered correctly and 8 to 10
  // wrongly. With 0, all ten are wrong.
  for (let number = 1; number <= 10; number++) {
    await answer(page, number <= right ? 'right' : 'wrong');
    await button(page, 'Continue').click();
  }
}

/** Spoils the next response to this phone. */
const spoil = (page: Page, fault: object) => control(page, 'faults', { times: 1, ...fault });

test('a game is paid once, even after a failure, and unlocks the next level', async ({
  page,
  member,
}) => {
  await open(page, 'trivia/home');
  await button(page, 'Play Now').click();
  await page.getByText('Rookie').click();
  await play(page, 7);
  await expect(page.getByText('You unlocked Veteran!')).toBeVisible();

  // The server pays, but its response is lost.
  await spoil(page, { method: 'POST', path: '/rewards', drop: true, done: true });
  // The double click and the lost response both invite a second payment, yet the total must rise
  // once, from 61,250 to 61,260.
  await button(page, 'Collect Your Points').dblclick();
  await expect(button(page, 'Play Again')).toBeVisible();
  await expect(page.getByText('+10 points').last()).toBeVisible();
  expect((await member()).record.points).toBe(61_260);

  await button(page, 'Play Again').click();
  await page.getByText('Veteran').click();
  await expect(page.getByRole('timer')).toBeVisible();
  await back(page);
  await back(page);
  await expect(button(page, 'Play Now')).toBeVisible();
});

test('the clock of a game pauses while a message covers it', async ({ page }) => {
  await open(page, 'trivia/difficulty');
  await page.getByText('Rookie').click();
  // Waits for the clock to have started before the message covers it.
  await expect(page.getByLabel('119 seconds left')).toBeVisible();
  await control(page, 'send-message', { name: 'Two Tips' });
  await expect(page.getByText('First tip')).toBeVisible();
  // Real time has to pass here. A clock that kept running would drop from 119 to about 115, below
  // the range accepted afterwards.
  await page.waitForTimeout(4000);
  await back(page);
  await expect(page.getByLabel(/^11[678] seconds left/)).toBeVisible();
});

test('the trivia card pays for the first game of each day', async ({ page }) => {
  await open(page, 'trivia_question_tile');
  // All answers are wrong, so the 30 points are for playing and not for the result.
  await play(page, 0);
  await expect(page.getByText('+30 points')).toBeVisible();
  await button(page, 'Practice More').click();
  await play(page, 0);
  await expect(page.getByText('+0 points')).toBeVisible();
  // The second game of the day paid nothing; ending the day makes the next one count as a first
  // game again.
  await control(page, 'end-day');
  await button(page, 'Practice More').click();
  await play(page, 0);
  await expect(page.getByText('+30 points')).toBeVisible();
});

test('an experienced player earns points for ratings', async ({ page, member }) => {
  await open(page, 'trivia/tryouts/home');
  await button(page, 'Review Questions').click();
  // Without enough games played, the button leads to a message that has to be closed.
  await button(page, 'OK').click();
  await back(page);
  const path = '/trivia/games/get_veteran_game_count';
  // The server's count is replaced by 10 for one response, which makes the member an experienced
  // player without playing those games.
  await spoil(page, { method: 'GET', path, status: 200, body: { count: 10 } });
  // Opening the screen again makes it ask for the count, so the fault has to be set before.
  await follow(page, 'breakers://trivia/tryouts/home');
  await page.getByText('25-250').click();

  await answer(page, 'right');
  await button(page, 'Continue').click();
  await answer(page, 'wrong');
  // A double click must not be paid as two ratings.
  await page.getByText('I LIKE it').dblclick();
  await answer(page, 'right');
  await page.getByText('Has Mistakes').click();
  await button(page, 'Other').click();
  // The whole round brings 20 points on top of 61,250. Polling allows for payments that arrive
  // after the last click.
  await expect.poll(async () => (await member()).record.points).toBe(61_270);
});

test('a written question stays in the form until it is sent, then waits for approval', async ({
  page,
}) => {
  await open(page, 'trivia/tryouts/createQuestion');
  const question = page.getByRole('textbox', { name: 'Question' });
  await question.fill('Who skates here?');
  for (const name of ['Correct Answer', 'Option 1', 'Option 2', 'Option 3']) {
    await page.getByRole('textbox', { name }).fill(name);
  }
  // Both faults hit one request each, so the third press of Create goes through with the text that
  // the form kept.
  for (const fault of [{ status: 500 }, { drop: true }]) {
    await spoil(page, { method: 'POST', path: '/trivia/questions', ...fault });
    await button(page, 'Create').click();
    await button(page, 'OK').click();
    await expect(question).toHaveValue('Who skates here?');
  }
  await button(page, 'Create').click();
  await button(page, 'Back to Trivia Tryouts').click();
  await button(page, 'My Questions').click();
  await expect(page.getByText('Who skates here?')).toBeVisible();

  await control(page, 'approve-question');
  // Leaves the list and enters it again, so that it shows the state after the approval.
  await back(page);
  await button(page, 'My Questions').click();
  await expect(page.getByText('Who skates here?')).toBeHidden();
  // Approval moves the question from the first list to this tab.
  await page.getByRole('tab', { name: 'Live Questions' }).click();
  await expect(page.getByText('Who skates here?')).toBeVisible();
});
