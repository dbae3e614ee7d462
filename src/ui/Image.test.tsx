import { render, screen } from '@testing-library/react-native';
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
])('draws the picture at "%s" with what lies on it: %s', (uri, isDrawn) => {
  render(
    <Image source={{ uri }}>
      <Text>On it</Text>
    </Image>,
  );
  expect(Boolean(screen.queryByText('On it'))).toBe(isDrawn);
});
