import { fireEvent, screen } from '@testing-library/react-native';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import { HomeFeed } from './HomeFeed';

test('the first scroll of a day is counted', async () => {
  const track = jest.spyOn(Lib.Event, 'track');
  await showScreen(<HomeFeed testID="Feed" />);
  fireEvent.scroll(screen.getByTestId('Feed'));
  fireEvent.scroll(screen.getByTestId('Feed'));
  expect(track.mock.calls.filter(([name]) => name === 'scroll_home_feed')).toHaveLength(1);
});
