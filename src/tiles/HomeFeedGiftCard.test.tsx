import { screen } from '@testing-library/react-native';
import { showScreen } from '../../test/showScreen';
import { dispatch } from '../lib/actions';
import { Lib } from '../lib/Lib';
import { InstalledAppModel } from '../lib/records/InstalledAppModel';
import { HomeFeedGiftCard } from './HomeFeedGiftCard';

beforeEach(() => {
  jest.useFakeTimers();
});

test.each([
  ['View More Apps', [2, 2, 2, 2]],
  ['Earn your gift card', [2, 2, 1, 2, 2, 2]],
  ['Redeem $5 Gift Card', [2, 3, 2, 2, 2, 1]],
])('reads "%s" after days of use %j, and one of a battle', async (text, days) => {
  const app = (campaign_type: string) => (step_count: number, id: number) =>
    new InstalledAppModel({ id, step_count, offer: { id }, campaign_type });
  const installedApps = [...days.map(app('x')), app('app_battle')(2, 99)];
  Lib.Orbexa.Network.installedApps = installedApps;
  dispatch({ type: 'Orbexa:InstalledApps:Set', installedApps });
  jest.spyOn(Lib.CheckPoints, 'orbexaTileStep').mockReturnValue('gift_card_promo');
  await showScreen(<HomeFeedGiftCard />);
  screen.getByText(text);
});
