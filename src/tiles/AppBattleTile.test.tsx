import { act, screen } from '@testing-library/react-native';
import { answered, replaceServices } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import { AppBattleTile } from './AppBattleTile';

const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(1000 * seconds));

test('at the full hour the old battles disappear, even if the next ones did not load', async () => {
  jest.useFakeTimers({ now: Date.UTC(2026, 5, 1, 11, 59, 50) });
  jest.spyOn(Lib.AdTracking, 'adId').mockReturnValue('id');
  const all = jest.fn().mockResolvedValue([{ id: 1, title: 'Gem Canyon' }]);
  replaceServices({ Battle: { all } });
  await showScreen(<AppBattleTile />);
  await act(answered);
  screen.getByText('Now Battling: Gem Canyon');

  all.mockResolvedValue(undefined);
  await pass(15);
  await act(answered);
  expect(all).toHaveBeenCalledTimes(2);
  screen.getByText('The list of battles did not load.');

  all.mockResolvedValue([{ id: 2, title: 'Hoop Heroes' }]);
  await pass(30);
  expect(all).toHaveBeenCalledTimes(3);
  screen.getByText('Now Battling: Hoop Heroes');
});
