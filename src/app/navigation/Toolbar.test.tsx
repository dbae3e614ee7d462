import { anna, startApp } from '../../../test/app';
import type { MemberRecord } from '../../lib/records/memberRecords';

const flags = (values: Record<string, unknown>): MemberRecord => ({
  feature_flags: Object.entries({ home_feed: 'feed7', ...values }).map(([name, value]) => ({
    name,
    value,
  })),
});
const goal = { skip_onboarding_prize: false };

test.each<[string, MemberRecord, string | undefined]>([
  ['with a redemption', { ...flags(goal), redemption_count: 1, daily_points: 4999 }, '99%'],
  ['beyond the goal', { daily_points: 7500 }, '150%'],
  ['without a redemption', { ...flags(goal), redemption_count: 0 }, undefined],
  [
    'who skipped the first reward',
    { ...flags({ skip_onboarding_prize: true }), redemption_count: 0 },
    '0%',
  ],
  ['without the flag for the first reward', { ...flags({}), redemption_count: 0 }, '0%'],
  [
    'with the legacy feed',
    { ...flags({ ...goal, home_feed: 'feed6' }), redemption_count: 0 },
    '0%',
  ],
  ['still setting up', { gender: null }, undefined],
])('the daily bonus of a member %s', async (_case, member, expected) => {
  const { screen } = await startApp({ ...anna, ...member });
  const label = screen.queryByLabelText(/^5K BONUS/)?.props.accessibilityLabel;
  expect(label).toBe(expected && `5K BONUS ${expected}`);
});

test('members without a flag for their home have the older one, with its menu', async () => {
  const { Lib, screen, press } = await startApp({ ...anna, feature_flags: [] });
  await press('Menu');
  screen.getByText('My Messages');
  await press('5K BONUS 0%');
  expect(Lib.Router.getCurrentRoute()).toBe('home_feed6');
});

test('each screen has its own toolbar, which keeps its state while other screens are open', async () => {
  const { Lib, screen, run, press } = await startApp();
  const { handles } = require('../../lib/handles') as typeof import('../../lib/handles');
  const progress = () => screen.queryByText('5K BONUS');

  await run(() => Lib.Router.goto('offers'));
  await run(() => handles.toolbar?.altDisplay(true));
  expect(progress()).toBeNull();
  await run(() => Lib.Router.goto('messages'));
  expect(progress()).toBeTruthy();
  await run(() => Lib.Router.goto('terms'));
  await press('Back');
  await press('Back');
  expect(progress()).toBeNull();
});

test('the dots of steps replace the daily bonus until the toolbar is updated', async () => {
  const { screen, run } = await startApp();
  const { handles } = require('../../lib/handles') as typeof import('../../lib/handles');

  await run(() => handles.toolbarDots?.set([{}, {}, {}], 7));
  screen.getByLabelText('Step 3 of 3');
  await run(() => handles.toolbarDots?.remove());
  expect(screen.queryByText('5K BONUS')).toBeNull();
  await run(() => handles.toolbar?.updateToolbar());
  screen.getByText('5K BONUS');
});

test('back closes one screen, home opens the first room, and a press on the points opens and closes their screen', async () => {
  const { Lib, screen, run, press } = await startApp();
  const route = () => Lib.Router.getCurrentRoute();
  expect(screen.queryByLabelText('Back')).toBeNull();

  await press('61250 points');
  expect(route()).toBe('points');
  await press('61250 points');
  expect(route()).toBe('tabs');

  await press('REWARD');
  await run(() => Lib.Router.goto('offers'));
  expect(screen.queryByLabelText('Home')).toBeNull();
  await run(() => Lib.Router.goto('messages'));
  await press('Back');
  expect(route()).toBe('offers');
  await run(() => Lib.Router.goto('messages'));
  await press('Home');
  screen.getByRole('tab', { name: 'EARN', selected: true });
});

test('during the setup, back and the points never leave it, however far the member has come', async () => {
  const { press } = await startApp({
    ...anna,
    ...flags({ ...goal, home_feed: 'feed8', onboarding_sub_feed: '10' }),
    redemption_count: 0,
  });
  const { handles } = require('../../lib/handles') as typeof import('../../lib/handles');
  const shown = () => handles.rootNavigation?.getState()?.routes.at(-1)?.name;
  expect(shown()).toBe('GiftCardPicker');

  await press('61250 points');
  expect(shown()).toBe('RootPoints');
  await press('61250 points');
  expect(shown()).toBe('GiftCardPicker');
  await press('Back');
  expect(shown()).toBe('AgePicker');
});
