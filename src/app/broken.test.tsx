import { createElement } from 'react';
import { anna, startApp } from '../../test/app';
import { servers } from '../../test/servers';

const broken = new Error('broken');
let isBroken: boolean;

/** Replaces a component of the app, and throws when a test says so. */
function Fragile() {
  if (isBroken) throw broken;
  const { Text } = require('../ui/Text') as typeof import('../ui/Text');
  return createElement(Text, null, 'Whole');
}
const putInto = (module: object, name: string) =>
  jest.spyOn(module as Record<string, unknown>, name as never).mockImplementation(Fragile as never);

let report: jest.SpyInstance;
beforeEach(() => {
  isBroken = true;
  // React logs the error too.
  jest.spyOn(console, 'error').mockReturnValue();
  const { crashReports } = require('../platform/crashReports');
  report = jest.spyOn(crashReports, 'report').mockReturnValue(undefined);
});

type App = Awaited<ReturnType<typeof startApp>>;

test.each([
  [
    'screen',
    () => putInto(require('../rewards/points/Points'), 'Points'),
    ({ Lib, run }: App) => run(() => Lib.Router.goto('points')),
    'Back',
  ],
  ['tile', () => putInto(require('../tiles/SocialTile'), 'SocialTile'), () => {}, undefined],
  [
    'modal',
    () => {},
    ({ Lib, run }: App) => run(() => Lib.Modals.component(createElement(Fragile))),
    'Close',
  ],
])(
  'a %s that breaks can be retried, and the rest of the app keeps working',
  async (_, place, open, closeButton) => {
    place();
    // Otherwise, the tile with the member's streak would offer to try again too.
    servers.answer('GET /member/daily_points_history.json', {});
    const app = await startApp();
    await open(app);
    app.screen.getByText(/^This (page )?did not load/);
    expect(report).toHaveBeenCalledWith(broken);

    if (closeButton) await app.press(closeButton);
    app.screen.getByRole('tab', { name: 'EARN' });

    await open(app);
    isBroken = false;
    await app.press('Try Again');
    app.screen.getByText('Whole');
  },
);

test('the member can skip a step of the setup that breaks', async () => {
  putInto(require('../onboarding/setup/GenderPicker'), 'GenderPicker');
  const asks = { name: 'demographics_question_tile', value: 'visible' };
  const feature_flags = [asks, ...(anna.feature_flags ?? [])];
  const { screen, press } = await startApp({ ...anna, gender: null, feature_flags });
  screen.getByText('This page did not load.');
  await press('Continue');
  screen.getByRole('tab', { name: 'EARN' });
});
