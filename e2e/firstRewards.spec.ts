import { appOffers } from '../sandbox/catalog/offers';
import { installsOf, newInstall } from '../sandbox/services/installedApps';
import type { Member } from '../sandbox/world';
import { control, expect, follow, goThroughSetup, press, test } from './test';

test('games, a sticker and a gift card follow one another, and the chosen reward stays', async ({
  page,
  member,
}) => {
  const heading = (name: string | RegExp) =>
    expect(page.getByRole('heading', { name })).toBeVisible();
  /** Plays this many games on two days, then returns to the app. */
  const comeBackFrom = async (games: number) => {
    play(await member(), games);
    await page.evaluate(() => phone?.openSettings('android.settings.SETTINGS'));
    await page.locator('phone-screen').getByRole('button', { name: 'Back' }).click();
  };

  await page.goto('/?member=new&edition=harbor-city-hockey');
  await goThroughSetup(page);
  await follow(page, 'breakers://onboarding2');
  await heading('Which game do you want to play first?');
  const { record } = await member();
  const goal = record.prize_id;

  await comeBackFrom(2);
  await heading(/You earned a sticker!/);
  const address = {
    'First Name': 'Anna',
    'Last Name': 'Field',
    'Email Address': 'anna@example.com',
    'Mailing Address': '1 Main Street',
    City: 'Seattle',
    Zip: '98101',
  };
  for (const [label, text] of Object.entries(address)) await page.getByLabel(label).fill(text);
  await page.getByRole('combobox').click();
  await page.getByRole('option', { name: 'WA' }).click();
  await press(page, 'Mail me that sweet sticker!');
  await heading(/3 more games for \$5/);

  record.phone_verification_status = 'verified';
  await control(page, 'open-data');
  await comeBackFrom(5);
  await page.getByRole('radio', { name: 'Corner Bean Coffee' }).click();
  await page.getByText('SCROLL TO BOTTOM').click();
  await page.getByRole('checkbox').click();
  await press(page, 'I Agree To These Terms');
  await press(page, 'Request Gift Card');
  await heading('Game Time');
  expect(record).toMatchObject({ points: 0, redemption_count: 1, prize_id: goal });
});

function play(member: Member, games: number) {
  const { active } = installsOf(member);
  const offers = appOffers.filter(({ campaign_type }) => campaign_type === 'ongoing_usage');
  for (const offer of offers.slice(active.length, games)) {
    const app = newInstall(offer);
    const day = {
      action_type: 'step' as const,
      offer_id: offer.id,
      installed_app_id: app.id,
      points: 1000,
      total_usage: 300,
      created_at: '2026-01-01T12:00:00Z',
    };
    app.actions.push({ ...day, id: 2 * app.id }, { ...day, id: 2 * app.id + 1 });
    active.push(app);
  }
}
