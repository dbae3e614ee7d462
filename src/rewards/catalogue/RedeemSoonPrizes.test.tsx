import { act, screen } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { answered } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { RedeemSoonPrizes } from './RedeemSoonPrizes';

test('the gift cards stay if they do not load again at the next return', async () => {
  jest.useFakeTimers();
  Lib.Build.init();
  const catalogue = 'GET /api/v2/gift_cards';
  servers.answer(catalogue, [{ id: 7, name: 'Books', template: 'giftcard', points: 45_000 }]);
  await showScreen(<RedeemSoonPrizes />);
  await act(answered);
  servers.silence(catalogue);
  await act(async () => {
    Trigger.fire('App.resume');
    await answered();
  });
  screen.getByLabelText('Books');
});
