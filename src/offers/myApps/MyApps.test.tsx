import { act, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { showScreen } from '../../../test/showScreen';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { type InstalledApp, InstalledAppModel } from '../../lib/records/InstalledAppModel';
import { Trigger } from '../../lib/Trigger';
import { daysAgo } from '../../lib/time/daysAgo';
import { MyApps } from './MyApps';
import { MyDownloadedApps } from './MyDownloadedApps';

const trial = appWith({ step_count: 1 });

function appWith(changes: InstalledApp) {
  const offer = {
    id: 7,
    campaign_type: 'ongoing_usage',
    display_title: 'Word Harbor',
    rewarded: true,
    app: { android_package_name: 'com.words' },
  };
  return new InstalledAppModel({
    id: 1,
    offer_id: 7,
    campaign_type: 'ongoing_usage',
    offer,
    ...changes,
  });
}

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  Theme.set();
  Lib.Orbexa.Network.forget();
  Trigger.fire('OrbexaNetwork.getInstalledApps.complete');
});

test.each<[string, InstalledApp, string[]]>([
  ['on trial', trial, ['Unlock New Installs', 'Trial']],
  [
    'with goals',
    appWith({ step_count: 1, bonuses: [{}] }),
    ['Unlock New Installs', 'Like', 'Trial'],
  ],
  ['without rewards', appWith({ step_count: 1, offer: { rewarded: false } }), ['Trial']],
  ['with a first goal to reach', appWith({ ongoing_usage_unlocked: false }), ['Trial']],
  ['approved by its sponsor', appWith({ step_count: 5, confirmed_at: daysAgo(1) }), ['Like']],
  ['never approved by its sponsor', appWith({ step_count: 3 }), ['Complete']],
  ['of a battle', appWith({ campaign_type: 'app_battle' }), []],
])('an app %s is in the right sections', async (_case, app, sections) => {
  Lib.Orbexa.Network.installedApps = [new InstalledAppModel(app)];
  await showScreen(<MyDownloadedApps />);
  const titles = screen.queryAllByRole('heading').map(({ props }) => props.children);
  expect(titles).toEqual(sections);
});

test.each<[string, boolean, InstalledApp]>([
  ['was uninstalled six days ago', true, { confirmed_at: daysAgo(9), uninstalled_at: daysAgo(6) }],
  [
    'was uninstalled eight days ago',
    false,
    { confirmed_at: daysAgo(9), uninstalled_at: daysAgo(8) },
  ],
  ['has waited nine days for approval', true, { created_at: daysAgo(9) }],
  ['has waited eleven days for approval', false, { created_at: daysAgo(11) }],
])('an app that %s is listed: %s', (_case, isListed, changes) => {
  Lib.Orbexa.Network.inactiveApps = [appWith(changes)];
  expect(Lib.Orbexa.Network.getUninstalledApps()).toHaveLength(isListed ? 1 : 0);
});

test('five apps that were used for two days fire their event once', async () => {
  const onMet = jest.fn();
  Trigger.on('day_2_usage_met', 'test', onMet);
  const used = [1, 2, 3, 4, 5].map((id) => appWith({ id, step_count: 2 }));
  Lib.Orbexa.Network.installedApps = used.slice(1);
  await showScreen(<MyDownloadedApps promo />);
  expect(onMet).not.toHaveBeenCalled();
  Lib.Orbexa.Network.installedApps = used;
  await act(async () => {
    Trigger.fire('OrbexaNetwork.getInstalledApps.complete');
    Trigger.fire('Orbexa.Actions.Updated');
  });
  expect(onMet).toHaveBeenCalledTimes(1);
});

describe('the tab of my apps', () => {
  const isOpen = (name: string) => screen.queryByRole('tab', { name, selected: true }) !== null;

  test('opens the page with something to do, also at each return to the app', async () => {
    servers.answer('GET /v2/offers.json', { status: 'ok', result: [] });
    const today = jest.spyOn(Lib.Orbexa.Install, 'usage_required').mockReturnValue([{}]);
    Lib.Orbexa.Network.installedApps = [trial];
    await showScreen(<MyApps />);
    expect(isOpen('My Apps')).toBe(true);
    await press('Web Offers');
    expect(isOpen('Web Offers')).toBe(true);

    today.mockReturnValue([]);
    await act(async () => Trigger.fire('App.resume'));
    expect(isOpen('More Apps')).toBe(true);
  });

  test('has no pages before the first install', async () => {
    await showScreen(<MyApps id="x" />);
    expect(screen.getByText('Play More, Earn More Points')).toBeTruthy();
    expect(screen.queryByRole('tab')).toBeNull();
  });
});
