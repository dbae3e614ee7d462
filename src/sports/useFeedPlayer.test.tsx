/*
 * Checks that tiles with different ids show different players, and that a tile keeps its player
 * when it is mounted again and when the list changes.
 */
import { act, screen } from '@testing-library/react-native';
import { servers } from '../../test/servers';
import { answered } from '../../test/services';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import { Trigger } from '../lib/Trigger';
import { FavoritePlayerTile } from './FavoritePlayerTile';

const named = (name: string) => ({ slug: name, name });
const tile = (id: number) => <FavoritePlayerTile content={{ id }} />;

test('each item of the news feed keeps its own player', async () => {
  jest.useFakeTimers();
  Lib.Program.current = { slug: 'a', sports_team: { slug: 'nhl-a' } };
  servers.answer('GET /subscriptions/feed_players', ['Evan', 'Liam', 'Noah'].map(named));
  await showScreen(
    <>
      {tile(1)}
      {tile(2)}
    </>,
  );
  await act(answered);
  screen.getByText('Evan');
  screen.getByText('Liam');
  screen.unmount();

  // Without the first tile, the second one could now take Evan.
  await showScreen(tile(2));
  // The new list lacks Liam, so his name can only come from the earlier choice for this id.
  servers.answer('GET /subscriptions/feed_players', ['Noah', 'Evan'].map(named));
  await act(async () => Trigger.fire('Subscription.changed'));
  await act(answered);
  screen.getByText('Liam');
});
