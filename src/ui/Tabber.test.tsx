import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { Event } from '../lib/tracking/Event';
import { Dimensions } from './Dimensions';
import { Tabber } from './Tabber';
import { Text } from './Text';

const track = jest.spyOn(Event, 'track').mockImplementation();

const page = (name: string, text = name) => ({ name, children: <Text>{`Page ${text}`}</Text> });
const openTab = () => screen.getByRole('tab', { selected: true });

/** Swipes to a page and waits until the page has come to rest. */
function swipeTo(index: number) {
  const pager = screen.UNSAFE_getAllByType(ScrollView).at(-1);
  if (!pager) throw new Error('There are no pages');
  const x = index * Dimensions.SCREEN_WIDTH;
  fireEvent.scroll(pager, { nativeEvent: { contentOffset: { x, y: 0 } } });
  act(() => jest.runAllTimers());
}

beforeEach(() => {
  jest.useFakeTimers();
  track.mockClear();
});

it.each([
  ['points', 'Points'],
  ['none of them', 'Team'],
  [undefined, 'Team'],
])('selected "%s" opens the tab %s', (selected, name) => {
  render(<Tabber tabs={[page('Team'), page('Points')]} selected={selected} />);
  expect(openTab()).toHaveTextContent(name);
  expect(track.mock.calls).toEqual([['room_tab_changed', { k1: name }]]);
});

it('renders a page when the member opens it, and keeps it open when pages change', () => {
  render(<Tabber tabs={[page('Team'), page('Points')]} />);
  expect(screen.queryByText('Page Points', { includeHiddenElements: true })).toBeNull();
  swipeTo(1);
  expect(screen.getByText('Page Points')).toBeVisible();

  screen.rerender(<Tabber tabs={[page('Team'), page('Points', 'with news')]} />);
  expect(screen.getByText('Page with news')).toBeVisible();
  expect(track).toHaveBeenCalledTimes(2);

  screen.rerender(<Tabber tabs={[page('Team'), page('Prizes'), page('Points')]} />);
  expect(openTab()).toHaveTextContent('Points');
});
