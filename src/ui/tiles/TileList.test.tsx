import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { replaceServices } from '../../../test/services';
import { Store } from '../../lib/Store';
import { Dimensions } from '../Dimensions';
import { TileList } from './TileList';

test.each([
  ['three tiles at first', {}, 3],
  [
    'as many tiles as filled the screen last time',
    { a: 1, b: 1, c: 1, d: 1, e: Dimensions.SCREEN_HEIGHT, f: 1 },
    5,
  ],
])('a room begins with %s', (_case, heights, count) => {
  jest.useFakeTimers();
  replaceServices({ TileRegistry: { render: (name: string) => <Text>{name}</Text> } });
  const places = Object.entries(heights).map(([name, height]) => [`HomeRoom/${name}`, height]);
  Store.set('tiles.heights', Object.fromEntries(places));
  render(<TileList tiles={['a', 'b', 'c', 'd', 'e', 'f']} source="HomeRoom" />);
  expect(screen.getAllByText(/^.$/)).toHaveLength(count);
});
