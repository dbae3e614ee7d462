import { fireEvent, screen } from '@testing-library/react-native';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import { HomeFeed, useNearEnd } from './HomeFeed';

const loadMore = jest.fn();

function Tile() {
  useNearEnd(loadMore);
  return null;
}

function scrollTo(y: number, height: number) {
  const sizes = { contentSize: { height }, layoutMeasurement: { height: 800 } };
  fireEvent.scroll(screen.getByTestId('Feed'), {
    nativeEvent: { contentOffset: { y }, ...sizes },
  });
}

test('tiles load more near the end of the page, and again when it has grown', async () => {
  const track = jest.spyOn(Lib.Event, 'track');
  await showScreen(
    <HomeFeed testID="Feed">
      <Tile />
    </HomeFeed>,
  );

  const told = [
    [100, 3000],
    [1800, 3000],
    [2000, 3000],
    [2200, 3400],
    [100, 3400],
    [2200, 3400],
  ].map(([y = 0, height = 0]) => {
    scrollTo(y, height);
    return loadMore.mock.calls.length;
  });
  expect(told).toEqual([0, 1, 1, 2, 2, 3]);
  expect(track.mock.calls.filter(([name]) => name === 'scroll_home_feed')).toHaveLength(1);
});
