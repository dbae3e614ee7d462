import { act, screen } from '@testing-library/react-native';
import { servers } from '../../test/servers';
import { answered } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import { RosterCarousel } from './RosterCarousel';

test('a player whom the member follows elsewhere is in the news feed when it opens again', async () => {
  jest.useFakeTimers();
  Lib.Program.current = { slug: 'a', sports_team: { slug: 'nhl-a' } };
  const list = 'GET /subscriptions/favorite_players';
  servers.answer(list, []);
  await showScreen(<RosterCarousel />);
  await act(answered);
  screen.unmount();

  servers.answer('POST /subscriptions.json', { id: 1 });
  servers.answer(list, [{ slug: 'evan', name: 'Evan', headshot: 'a', actionshot: 'b' }]);
  await Lib.Subscription.subscribe('player', 'evan');
  await answered();
  await showScreen(<RosterCarousel />);
  await act(answered);
  screen.getByText('Evan');
});
