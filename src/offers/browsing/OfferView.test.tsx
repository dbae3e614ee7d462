/*
 * Renders the offer screen against faked replies. The table follows the ways in which an offer is
 * found, replaced or reported as missing, and the last test follows the rule for hiding an
 * installed app.
 */
import { act, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { answered } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { InstalledAppModel } from '../../lib/records/InstalledAppModel';
import { daysAgo } from '../../lib/time/daysAgo';
import { OfferDetailView } from './OfferDetailView';

/**
 * The points mix a text and a number on purpose of the sum: "3000.0" and 500 have to appear as
 * "3,500".
 */
const words = {
  id: 7,
  campaign_type: 'ongoing_usage',
  display_title: 'Word Harbor',
  featureable: true,
  point_potential: { app_usage: '3000.0', goal: 500 },
  app: { android_package_name: 'com.words' },
};
/**
 * Still `featureable`, so only its id keeps it from being picked as its own replacement.
 */
const gems = { ...words, id: 8, display_title: 'Gem Canyon', available: false };

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  Theme.set();
  // The network object is shared by the tests, so apps installed in one would otherwise carry over
  // to the next.
  Lib.Orbexa.Network.forget();
  // Gem Canyon comes first, so the search for a replacement has to skip it to reach Word Harbor.
  servers.answer('GET /v2/offers.json', { result: [gems, words] });
  servers.answer('GET /v2/offers/8.json', gems);
  // The note for an unknown offer appears only if `loadOffer` gets null for this reply; undefined
  // would lead to the loading or error state.
  servers.answer('GET /v2/offers/9.json', { status: 'invalid request' });
});

test.each([
  ['an offer that is gone', { offer_id: '8' }, ['Gem Canyon']],
  [
    'another one in its place',
    { offer_id: 8, load_fallback: true },
    ['Gem Canyon is no longer available 😞', 'Word Harbor', '3,500'],
  ],
  ['that an unknown offer is not available', { offer_id: 9 }, ['This offer is not available.']],
  ['the featured offer for an invalid link', { offer: 'x' as never, offer_id: '../1' }, ['3,500']],
])('shows %s', async (_case, params, texts) => {
  await showScreen(<OfferDetailView {...params} />);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  for (const text of texts) expect(screen.getAllByText(text)).not.toHaveLength(0);
});

test('an app can be hidden once it was used for three days', async () => {
  // Ten days lie between two limits: past the 3 days after which the button appears, but within
  // the 30 days in which the app must have been used.
  const app = { id: 1, offer_id: 7, offer: words, created_at: daysAgo(10) };
  const alert = jest.spyOn(Lib.Modals, 'alert').mockReturnValue();
  // Calls the action at once, as if the member had chosen "Yes".
  jest.spyOn(Lib.Modals, 'confirm').mockImplementation((_text, _title, onOk) => onOk?.());
  const hide = async (step_count: number) => {
    Lib.Orbexa.Network.installedApps = [new InstalledAppModel({ ...app, step_count })];
    await showScreen(<OfferDetailView offer={words} />);
    await press('HIDE');
    await act(answered);
    return screen.queryByText('Ok, we will not show you this again.') !== null;
  };
  // Two steps are too few, so the alert appears and the offer stays. With three, the same press
  // hides it.
  expect(await hide(2)).toBe(false);
  expect(alert).toHaveBeenCalledWith(expect.stringContaining('3 times'), "Can't hide yet");
  expect(await hide(3)).toBe(true);
});
