import { act, fireEvent, screen } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { showScreen } from '../../../test/showScreen';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { InstalledAppModel } from '../../lib/records/InstalledAppModel';
import { serverData } from '../../lib/server/useServerData';
import { daysAgo } from '../../lib/time/daysAgo';
import { AdTracking } from '../../lib/tracking/AdTracking';
import { Dimensions } from '../../ui/Dimensions';
import { AdCarousel } from './AdCarousel';
import { InstallSlots } from './InstallSlots';
import { OnboardingCarouselV2 } from './OnboardingCarouselV2';

const offer = (id: number, changes: object = {}) => ({
  id,
  campaign_type: 'ongoing_usage',
  display_title: `App ${id}`,
  app: { android_package_name: `com.app${id}` },
  ...changes,
});

beforeEach(() => {
  jest.useFakeTimers();
  serverData.clear();
  Lib.Build.init();
  Theme.set();
  Lib.Orbexa.Network.forget();
  Object.assign(AdTracking, { _adId: 'ad', _canTrack: true });
});

const arrival = () => act(() => jest.advanceTimersByTimeAsync(1000));

test('the offers show before the installed apps are loaded, highest payout first', async () => {
  const offers = [offer(1, { payout: 1 }), offer(2, { payout: '12' }), offer(3, { payout: 5 })];
  servers.answer('GET /v2/offers.json', { status: 'ok', result: offers });
  const schedule = { 1: '4,000' as never, 3: 6000 };
  await showScreen(<OnboardingCarouselV2 install_point_schedule={schedule} />);
  await arrival();
  const titles = screen.getAllByLabelText(/^App /).map(({ props }) => props.accessibilityLabel);
  expect(titles).toEqual(['App 2', 'App 3', 'App 1']);
  for (const points of ['4,000', '0', '6,000']) expect(screen.getByText(points)).toBeTruthy();
});

test('an installed app keeps its place when a later one can earn more', async () => {
  const app = (id: number, created_at: string, points: number) =>
    new InstalledAppModel({
      id,
      created_at,
      campaign_type: 'ongoing_usage',
      point_potential: { usage: points },
      offer: offer(id),
    });
  jest.replaceProperty(Lib.Orbexa.Network, 'installedApps', [
    app(2, daysAgo(0), 900),
    app(1, daysAgo(1), 100),
  ]);
  await showScreen(<InstallSlots onPress={jest.fn()} testID="slots" />);
  const titles = screen.getAllByLabelText(/^App /).map(({ props }) => props.accessibilityLabel);
  expect(titles).toEqual(['App 1', 'App 2']);
});

test('the strip reports a view for each offer that the member swipes to, and hides offers excluded by a bonus', async () => {
  const report = jest.spyOn(Lib.Orbexa.Offer, 'trackImpression').mockReturnValue();
  jest.spyOn(Lib.Bonus, 'active').mockReturnValue({ id: 1 } as never);
  const offers = [offer(1), offer(2), offer(3, { no_messaging_bonuses: true })];
  servers.answer('GET /v2/offers.json', { status: 'ok', result: offers });
  await showScreen(<AdCarousel limit="x" />);
  await arrival();
  expect(screen.queryByText('APP 3')).toBeNull();
  for (const index of [1, 2]) await swipeTo(index);
  const shown = screen.getAllByText(/^APP /).map(({ props }) => props.children);
  expect(report.mock.calls.map(([seen]) => seen?.display_title?.toUpperCase())).toEqual([
    shown[1],
    undefined,
  ]);
});

async function swipeTo(index: number) {
  const x = index * (Dimensions.SCREEN_WIDTH - 60);
  fireEvent.scroll(screen.getByTestId('Ad Strip'), { nativeEvent: { contentOffset: { x, y: 0 } } });
  await act(() => jest.advanceTimersByTimeAsync(100));
}
