/*
 * Renders the list of apps from a faked server reply and checks that a title of the wrong type in
 * the featured place doesn't take the grid down with it.
 */
import { act, screen } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { crashReports } from '../../platform/crashReports';
import { MoreApps } from './MoreApps';

test('a featured offer with an odd title leaves the list of apps as it is', async () => {
  jest.useFakeTimers();
  Lib.Build.init();
  jest.spyOn(crashReports, 'report').mockReturnValue();
  jest.spyOn(console, 'error').mockReturnValue();
  // Without an advertising id, `MoreApps` would show `AdIdPage` instead of the list.
  jest.spyOn(Lib.AdTracking, 'adId').mockReturnValue('ad-1');
  const offer = { campaign_type: 'ongoing_usage', app: { android_package_name: 'com.words' } };
  // Offer 1 gets the featured place: "Word Harbor" contains no favourite word, and without a match
  // the first offer is taken.
  const result = [
    { ...offer, id: 1, display_title: { en: 'Gem Canyon' } },
    { ...offer, id: 2, display_title: 'Word Harbor' },
  ];
  servers.answer('GET /v2/offers.json', { status: 'ok', result });
  await showScreen(<MoreApps />);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.getByRole('button', { name: 'Word Harbor' })).toBeTruthy();
});
