import { Lib } from '../lib/Lib';
import { DifferenceGame } from './DifferenceGame';

test.each([
  ['tilestack', 'tilestack', 'Tilestack', 'Tilestack Perks Club', 'tilestack'],
  ['swap3-perks', 'swap3', 'Swap 3', 'Swap3 Perks Club', 'swap'],
  ['seek-find-perks', 'seekFind', 'Seek Find', 'Seek Find Perks Club', 'seek'],
])('names the club of %s', (slug, key, text, club, search) => {
  expect(DifferenceGame.format(slug)).toBe(key);
  expect(DifferenceGame.toText(slug)).toBe(text);
  expect(DifferenceGame.clubName(slug)).toBe(club);
  expect(DifferenceGame.search(slug)).toBe(search);
});

test('only editions with a club record who joins it', () => {
  const track = jest.spyOn(Lib.Event, 'track').mockReturnValue();
  DifferenceGame.trackEvent('tilestack', true);
  DifferenceGame.trackEvent('seek-find-perks');
  DifferenceGame.trackEvent('gleam-play');
  expect(track.mock.calls).toEqual([['join_tilestack_perks_skipped'], ['join_seek_find_perks']]);
});
