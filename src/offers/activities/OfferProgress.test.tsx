import { act, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { type InstalledApp, InstalledAppModel } from '../../lib/records/InstalledAppModel';
import { Trigger } from '../../lib/Trigger';

const offer = {
  id: 7,
  campaign_type: 'ongoing_usage',
  rewarded: true,
  app: { android_package_name: 'com.words' },
};
const words = {
  id: 1,
  offer_id: 7,
  offer,
  bundle: 'com.words',
  campaign_type: 'ongoing_usage',
  ongoing_usage_unlocked: true,
  step_count: 0,
};
const now = new Date().toISOString();
const unlocking = { title: 'Harvest your first field', unlocks_ongoing_usage: true };

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  Theme.set();
  Lib.Orbexa.Network.forget();
  replaceServices({
    Modals: { alert: jest.fn() },
    Router: { getNavStack: () => [1], goHome: jest.fn(), back: jest.fn() },
    Zendesk: { startChat: jest.fn() },
  });
});

const show = () => showScreen(<Lib.Orbexa.OfferProgress offer={offer} />);

test.each<[string, InstalledApp, button: string, note: string]>([
  ['to use today', {}, 'Use it NOW!', 'Used Today'],
  [
    'that pays nothing more today',
    { step_count: 3, confirmed_at: now },
    'Use again tomorrow.',
    'Used Today',
  ],
  [
    'that pays after its first goal',
    { has_postback: true, ongoing_usage_unlocked: false, bonuses: [unlocking] },
    'Harvest your first field',
    'ACTIVITIES',
  ],
  ['without bonuses', { has_postback: true, bonuses: null }, 'Use it NOW!', 'ACTIVITIES'],
])('an app %s', async (_case, changes, button, note) => {
  Lib.Orbexa.Network.installedApps = [new InstalledAppModel({ ...words, ...changes })];
  await show();
  expect(screen.getAllByText(button)).not.toHaveLength(0);
  expect(screen.getByText(note)).toBeTruthy();
});

test('an app without approval opens the help desk, and a finished one closes its screen', async () => {
  const { Network } = Lib.Orbexa;
  Network.inactiveApps = [new InstalledAppModel(words)];
  await show();
  expect(screen.getByText('Unable to track this app.')).toBeTruthy();
  await press('Customer Support');
  act(() => Network.forget());
  Network.installedApps = [new InstalledAppModel({ ...words, step_count: 3 })];
  await show();
  expect(screen.getByText('This app was not sponsor approved')).toBeTruthy();
  await press('Customer Support');
  expect(Lib.Zendesk.startChat).toHaveBeenCalledTimes(2);

  Network.installedApps = [new InstalledAppModel({ ...words, completed_at: now })];
  await show();
  await press('Done for Today!');
  expect(Lib.Router.goHome).toHaveBeenCalledTimes(1);
});

test('an app that the member no longer has shows one alert', async () => {
  // After a failed request, the list has no apps either.
  Lib.Orbexa.Network.hasLists = false;
  await act(async () => Trigger.fire('OrbexaNetwork.getInstalledApps.complete'));
  await show();
  expect(Lib.Modals.alert).not.toHaveBeenCalled();
  Lib.Orbexa.Network.hasLists = true;
  await act(async () => Trigger.fire('OrbexaNetwork.getInstalledApps.complete'));
  await act(async () => Trigger.fire('OrbexaNetwork.getInstalledApps.complete'));
  expect(Lib.Modals.alert).toHaveBeenCalledTimes(1);
  expect(Lib.Router.back).toHaveBeenCalledTimes(1);
});
