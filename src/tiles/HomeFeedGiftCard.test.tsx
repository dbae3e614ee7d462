import { screen } from '@testing-library/react-native';
import { showScreen } from '../../test/showScreen';
import { dispatch } from '../lib/actions';
import { InstalledAppModel } from '../lib/InstalledAppModel';
import { Lib } from '../lib/Lib';
import { HomeFeedGiftCard } from './HomeFeedGiftCard';

beforeEach(() => {
  jest.useFakeTimers();
});

test.each([
  ['View More Apps', [2, 2, 2, 2]],
  ['Earn your gift card', [2, 2, 1, 2, 2, 2]],
  ['Redeem $5 Gift Card', [2, 3, 2, 2, 2, 1]],
])('reads "%s" after days of use %j', async (text, days) => {
  const installedApps = days.map(
    (step_count, id) =>
      new InstalledAppModel({ id, step_count, offer: { id }, campaign_type: 'x' }),
  );
  Lib.Orbexa.Network.installedApps = installedApps;
  dispatch({ type: 'Orbexa:InstalledApps:Set', installedApps });
  jest.spyOn(Lib.CheckPoints, 'orbexaTileStep').mockReturnValue('gift_card_promo');
  await showScreen(<HomeFeedGiftCard />);
  screen.getByText(text);
});
