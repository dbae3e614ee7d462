import { act, screen } from '@testing-library/react-native';
import { servers } from '../../test/servers';
import { answered } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import { ActiveBonusTile } from './ActiveBonusTile';

test('a bonus for several events shows how many are done', async () => {
  jest.useFakeTimers();
  Lib.Member.set({ id: 1, player_id: 11 });
  const bonus = { id: 7, event_count: 3, reward_title: 'Three New Apps' };
  const offer = async (event_counter: number) => {
    const answer = { ...bonus, event_counter };
    servers.answer('GET /bonuses/available.json', [answer]);
    servers.answer('GET /bonuses/7.json', answer);
    await act(async () => {
      Lib.Bonus.init();
      await answered();
    });
  };
  await offer(0);
  await showScreen(<ActiveBonusTile />);
  await act(answered);
  expect(screen.queryAllByTestId(/^check/)).toHaveLength(0);
  await offer(1);
  await act(answered);
  expect(screen.queryAllByTestId(/^check/)).toHaveLength(1);
});

test('a bonus disappears when its time is over, even if no other one follows', async () => {
  jest.useFakeTimers();
  Lib.Member.set({ id: 1, player_id: 11 });
  const expires_at = new Date(Date.now() + 60_000).toISOString();
  servers.answer('GET /bonuses/available.json', [{ id: 8, reward_title: 'Rush Hour', expires_at }]);
  await act(async () => Lib.Bonus.init());
  await showScreen(<ActiveBonusTile />);
  screen.getByText('Rush Hour');
  servers.silence('GET /bonuses/available.json');
  await act(() => jest.advanceTimersByTimeAsync(62_000));
  expect(screen.queryByText('Rush Hour')).toBeNull();
});
