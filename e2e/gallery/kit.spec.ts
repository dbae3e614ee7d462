/*
 * Drives the component gallery in a browser and checks what a user would see. Each test first
 * calls openGallery with the name of a shelf or screen, finds its target by test id, role or text,
 * and then uses the mouse or keyboard. Animated results are polled until they settle. Many
 * expected pixel values follow from sizes set in the gallery's components, so a change there can
 * require new numbers here.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../test';
import { openGallery } from './openGallery';

/**
 * The rendering test opens these one by one, in both editions. A shelf that is missing here is not
 * covered by that test.
 */
const shelves = [
  'text',
  'buttons',
  'raised',
  'loading',
  'progress',
  'layout',
  'icons',
  'paging',
  'inputs',
  'offers',
  'strips',
  'sports',
  'races',
  'feed tiles',
];

/**
 * The exact match keeps similar names apart: "tabs" does not find "tabs, three".
 */
const exhibit = (page: Page, name: string) =>
  page.locator('[data-testid="Exhibit"]').filter({ has: page.getByText(name, { exact: true }) });

/** Swipes to the left with the mouse. */
async function swipeLeft(page: Page, name: string) {
  // The box is null while the exhibit is not visible, hence the error below with its name.
  const box = await exhibit(page, name).boundingBox();
  if (!box) throw new Error(`${name} is not on the page`);
  // Measured from the lower edge: an exhibit at y 100 with a height of 300 is swiped at 360.
  const y = box.y + box.height - 40;
  await page.mouse.move(300, y);
  await page.mouse.down();
  // The pointer travels 240 pixels in ten small moves. One jump would give a gesture handler a
  // single move event to work with.
  await page.mouse.move(200, y, { steps: 5 });
  await page.mouse.move(60, y, { steps: 5 });
  await page.mouse.up();
}

for (const [edition, theme] of [
  ['gridiron-universal', 'program_default'],
  ['gleam-play', 'white'],
]) {
  test(`the kit renders everything in ${edition}`, async ({ page }) => {
    for (const shelf of shelves) {
      await openGallery(page, shelf, { edition, theme });
      await expect(page.getByTestId('Exhibit').first()).toBeVisible();
    }
  });
}

test('a text field, a check box and a dropdown can be pressed and report their values', async ({
  page,
}) => {
  await openGallery(page, 'text');
  const field = page.getByRole('textbox', { name: 'FIRST NAME' });
  await field.click();
  await page.keyboard.type('Sam');
  await expect(field).toHaveValue('Sam');

  await openGallery(page, 'inputs');
  const box = exhibit(page, 'check box').getByRole('checkbox', { name: 'I agree to the terms' });
  await box.click();
  await expect(box).toBeChecked();
  await page.getByRole('button', { name: 'ALL', exact: true }).click();
  await expect(page.getByRole('button', { expanded: true })).toHaveText(/^ALL/);
});

test('tabs follow presses and swipes, and the open page determines the height', async ({
  page,
}) => {
  await openGallery(page, 'paging');
  const tabs = exhibit(page, 'tabs');
  await expect(tabs.getByRole('tab', { selected: true })).toHaveText('Schedule');
  // Taken while the higher page is open. In shelves.tsx Schedule is 300 high and Roster 150, and
  // their margins are equal, so the difference must be 150.
  const high = await tabs.boundingBox();

  await tabs.getByRole('tab', { name: 'Roster' }).click();
  await expect(tabs.getByRole('tab', { selected: true })).toHaveText('Roster');
  const low = await tabs.boundingBox();
  expect((high?.height ?? 0) - (low?.height ?? 0)).toBe(150);

  // Roster is the first page, so a swipe to the left leads back to Schedule.
  await swipeLeft(page, 'tabs');
  await expect(tabs.getByRole('tab', { selected: true })).toHaveText('Schedule');
});

test('a carousel comes to rest on the next slide', async ({ page }) => {
  await openGallery(page, 'paging');
  // Uses the middle of the text, so its width has no influence. Without a box the result is 0, and
  // the poll tries again.
  const middle = async () => {
    const box = await exhibit(page, 'carousel').getByText('Slide 3').boundingBox();
    return Math.round((box?.x ?? 0) + (box?.width ?? 0) / 2);
  };
  await expect(page.getByText('Slide 2').first()).toBeInViewport();
  await swipeLeft(page, 'carousel');
  await expect.poll(middle).toBe(206);
});

test('a drawer can be pulled up and pushed down', async ({ page }) => {
  await openGallery(page, 'drawer');
  const content = page.getByText('Pull me up');
  const top = async () => Math.round((await content.boundingBox())?.y ?? 0);
  const drag = async (distance: number) => {
    // Grabs the drawer 20 pixels below the top of its text, wherever it is at that moment.
    const y = (await top()) + 20;
    await page.mouse.move(200, y);
    await page.mouse.down();
    await page.mouse.move(200, y + distance, { steps: 5 });
    await page.mouse.up();
  };
  await expect.poll(top).toBe(675);
  // A pull of 20 pixels is too short, and the drawer falls back to 675. After 60 pixels it goes on
  // by itself to 482, which is 193 higher.
  await drag(-20);
  await expect.poll(top).toBe(675);
  await drag(-60);
  await expect.poll(top).toBe(482);
  await drag(60);
  await expect.poll(top).toBe(675);
});

test('a video message plays, can be moved forward, and can be opened again after it was closed', async ({
  page,
}) => {
  await openGallery(page, 'video message', { edition: 'gleam-play' });
  const time = () => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime);
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await press('New message from Pelloran!');
  await expect.poll(time).toBeGreaterThan(0);

  // The drawer behind the slider also reacts to the finger.
  const slider = await page.getByRole('slider').boundingBox();
  if (!slider) throw new Error('There is no slider');
  const y = slider.y + slider.height / 2;
  // Drags from a tenth to three quarters of the slider and also 30 pixels down, so the drawer gets
  // a vertical movement it could react to.
  await page.mouse.move(slider.x + 0.1 * slider.width, y);
  await page.mouse.down();
  await page.mouse.move(slider.x + 0.75 * slider.width, y + 30, { steps: 5 });
  await page.mouse.up();
  // With 0 digits the time may differ from 6 by less than half a second.
  await expect.poll(time).toBeCloseTo(6, 0);

  await press('Close');
  await press('Replay');
  await expect(page.getByRole('button', { name: 'Pause' })).toBeInViewport({ ratio: 1 });
  // The video was left near second 6, so a time below 5 shows that it did not resume there.
  await expect.poll(time).toBeLessThan(5);
});

test('alerts show one after another, above everything else that is open', async ({ page }) => {
  await openGallery(page, 'modals');
  await exhibit(page, 'modal, then alerts').getByRole('button').click();
  await page.getByRole('button', { name: 'Delete' }).click();

  // "Really?" is opened before the alerts, yet its "Yes" can be pressed only after them. "Third"
  // is not requested until "Second" is confirmed.
  for (const message of ['First', 'Second', 'Third']) {
    await expect(page.getByText(message, { exact: true })).toBeVisible();
    await page.getByRole('button', { name: 'OK', exact: true }).click();
  }
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('the button of an alert is highlighted only for keyboard users', async ({ page }) => {
  await openGallery(page, 'modals');
  await exhibit(page, 'alert').getByRole('button').press('Enter');
  const ok = page.getByRole('button', { name: 'OK', exact: true });
  // The focus must be inside the dialog, but not on the button until Tab is pressed.
  await expect(page.getByRole('dialog').locator(':focus')).toBeAttached();
  await expect(ok).not.toBeFocused();
  await page.keyboard.press('Tab');
  await expect(ok).toBeFocused();
});

test('the button of a long alert stays visible', async ({ page }) => {
  await openGallery(page, 'modals');
  await exhibit(page, 'alert, long').getByRole('button').click();
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('a list of a thousand rows scrolls without gaps', async ({ page }) => {
  await openGallery(page, 'list');
  // The wheel acts on what lies under the pointer, so the pointer must be over the list first.
  await page.mouse.move(200, 400);
  await page.getByText('Row 1', { exact: true }).waitFor();
  // Scrolls by 360 pixels, five rows of 72, and reads the text at one fixed point. A gap there
  // would not give the text of a single row. Polling repeats this until a row with three digits,
  // from 100 on, is under the point.
  const scrollOn = async () => {
    await page.mouse.wheel(0, 360);
    return page.evaluate(() => document.elementFromPoint(200, 400)?.textContent);
  };
  await expect.poll(scrollOn, { intervals: [50] }).toMatch(/^Row \d{3}$/);
});
