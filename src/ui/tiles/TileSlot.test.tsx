import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { TileSlot, useReservedHeight } from './TileSlot';

function Tile({ isLoading }: { isLoading: boolean }) {
  useReservedHeight(isLoading, 150);
  return <Text>{isLoading ? 'loading' : 'two friends'}</Text>;
}

const place = (isLoading: boolean, room = 'HomeRoom') => (
  <TileSlot name={`${room}/social`}>
    <Tile isLoading={isLoading} />
  </TileSlot>
);
const layOut = (height: number) =>
  fireEvent(screen.getByText(/./), 'layout', { nativeEvent: { layout: { height } } });
const keptHeight = () => StyleSheet.flatten(screen.root.props.style).minHeight;

test('a tile that is loading is as high as it was last time, in this room or another', () => {
  const firstRun = render(place(true));
  layOut(1);
  expect(keptHeight()).toBe(150);
  firstRun.rerender(place(false));
  layOut(194);
  firstRun.unmount();

  const nextRun = render(place(true, 'GameRoom'));
  layOut(1);
  expect(keptHeight()).toBe(194);
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  nextRun.rerender(place(false, 'GameRoom'));
  layOut(250);
  expect(keptHeight()).toBe(0);
  expect(screen.queryByLabelText('Loading')).toBeNull();
});
