import { render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { Carousel } from './Carousel';
import { Text } from './Text';

it('starts with the requested slide, or with the last one until the requested slide arrives', () => {
  const slides = (count: number) => (
    <Carousel
      itemWidth={100}
      firstItem={3}
      data={Array.from({ length: count }, (_, index) => `${index}`)}
      renderItem={({ item }) => <Text>{item}</Text>}
    />
  );
  render(slides(2));
  const scroll = screen.UNSAFE_getByType(ScrollView);
  expect(scroll.props.contentOffset).toEqual({ x: 100, y: 0 });

  const { scrollTo } = scroll.instance;
  screen.rerender(slides(6));
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 300, animated: false });
});
