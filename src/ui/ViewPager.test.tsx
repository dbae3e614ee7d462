import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, View, type ViewProps } from 'react-native';
import { Dimensions } from './Dimensions';
import { ViewPager } from './ViewPager';

const Page = (_: ViewProps & { tabLabel: string }) => <View />;
const openTab = () => screen.getByRole('tab', { selected: true });

it('reports the visible page, and marks a pressed tab at once', () => {
  jest.useFakeTimers();
  const onPageSelected = jest.fn();
  render(
    <ViewPager bar="tabs" position="top" onPageSelected={onPageSelected}>
      <Page tabLabel="One" />
      <Page tabLabel="Two" />
      <Page tabLabel="Three" />
    </ViewPager>,
  );
  expect(onPageSelected.mock.calls).toEqual([[0]]);

  fireEvent.press(screen.getByRole('tab', { name: 'Three' }));
  expect(openTab()).toHaveTextContent('Three');
  expect(onPageSelected).toHaveBeenCalledTimes(1);

  const x = Dimensions.SCREEN_WIDTH;
  fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), {
    nativeEvent: { contentOffset: { x, y: 0 } },
  });
  act(() => jest.runAllTimers());
  expect(openTab()).toHaveTextContent('Two');
  expect(onPageSelected.mock.calls).toEqual([[0], [1]]);
});
