import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Trigger } from '../lib/Trigger';
import { Image } from './Image';
import { Text } from './Text';

it.each([
  ['https://a.example/icon.png', true],
  ['http://a.example/icon.jpg', true],
  ['', true],
  [undefined, true],
  ['https://a.example/favicon.ico', false],
  ['file:///icon.png', false],
  ['icon.png', false],
])('renders the picture at "%s" and the views on it: %s', (uri, isDrawn) => {
  render(
    <Image source={{ uri }}>
      <Text>On it</Text>
    </Image>,
  );
  expect(Boolean(screen.queryByText('On it'))).toBe(isDrawn);
});

it('loads pictures over HTTPS, because phones refuse plain HTTP', () => {
  render(<Image testID="picture" source={{ uri: 'http://a.example/icon.png' }} />);
  expect(screen.getByTestId('picture').props.source).toEqual({ uri: 'https://a.example/icon.png' });
});

it('loads a failed picture again when there is a connection', async () => {
  render(<Image testID="picture" source={{ uri: 'https://a.example/icon.png' }} />);
  const failed = screen.getByTestId('picture');
  await act(async () => Trigger.fire('Connection.aquired'));
  expect(screen.getByTestId('picture')).toBe(failed);

  fireEvent(failed, 'error');
  await act(async () => Trigger.fire('Connection.aquired'));
  expect(screen.getByTestId('picture')).not.toBe(failed);
});
