import { act, fireEvent, screen } from '@testing-library/react-native';
import { servers } from '../../test/servers';
import { answered, replaceServices } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import { MyFavorites } from './MyFavorites';

test('a double press on a heart removes one favourite, although the next one moves up', async () => {
  jest.useFakeTimers();
  replaceServices({ Event: { track: jest.fn() } });
  Lib.Program.current = { slug: 'gridiron-universal' };
  const favorite = (id: number, key: string) => ({ id, key, key_type: 'player' });
  servers.answer('GET /subscriptions', [favorite(7, 'ann'), favorite(8, 'ben')]);
  servers.answer('DELETE /subscriptions/7', {});
  servers.answer('DELETE /subscriptions/8', {});
  await showScreen(<MyFavorites />);
  const settle = () => act(() => jest.advanceTimersByTimeAsync(300));
  await settle();

  servers.answer('GET /subscriptions', [favorite(8, 'ben')]);
  fireEvent.press(screen.getByTestId('ann-heart'));
  await act(answered);
  expect(screen.queryByTestId('ann-heart')).toBeNull();
  const pressNext = () => fireEvent.press(screen.getByTestId('ben-heart'));
  pressNext();
  expect(servers.received('DELETE /subscriptions/8')).toHaveLength(0);
  await settle();
  pressNext();
  await act(answered);
  expect(servers.received('DELETE /subscriptions/8')).toHaveLength(1);
});
