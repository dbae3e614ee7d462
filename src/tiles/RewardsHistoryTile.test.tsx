import { act, screen } from '@testing-library/react-native';
import { answered } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import type { RedemptionRecord } from '../rewards/records';
import { RewardsHistoryTile } from './RewardsHistoryTile';

test('after a start nobody is asked to verify the phone before the server has refused', async () => {
  jest.useFakeTimers();
  let answer: (orders?: RedemptionRecord[]) => void = () => {};
  const orders = new Promise<RedemptionRecord[] | undefined>((resolve) => (answer = resolve));
  jest.spyOn(Lib.Redemption, 'index').mockReturnValue(orders);
  await showScreen(<RewardsHistoryTile />);
  await act(answered);
  expect(screen.queryByText(/Reverify|View My/)).toBeNull();
  answer(undefined);
  await act(answered);
  screen.getByText('Reverify your account to view your past rewards.');
});
