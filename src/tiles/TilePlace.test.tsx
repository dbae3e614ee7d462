/*
 * Checks that a tile's height outlives its unmounting: the next mount under the same name keeps
 * that much room, labelled as loading, until the data is there.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { TilePlace, useAwaited } from './TilePlace';

function Tile({ isLoading }: { isLoading: boolean }) {
  useAwaited(isLoading);
  return <Text>{isLoading ? 'loading' : 'two friends'}</Text>;
}

const place = (isLoading: boolean) => (
  <TilePlace name="HomeRoom/social">
    <Tile isLoading={isLoading} />
  </TilePlace>
);
/**
 * No real layout happens in a test, so the height is reported by hand; the event climbs from the
 * text to the nearest ancestor that handles it.
 */
const layOut = (height: number) =>
  fireEvent(screen.getByText(/./), 'layout', { nativeEvent: { layout: { height } } });
const keptHeight = () => StyleSheet.flatten(screen.root.props.style).minHeight;

test('a tile that waits for its data takes as much room as it did in the last run', () => {
  const firstRun = render(place(true));
  layOut(1);
  // The height of 1 came while loading, so it must not be kept.
  expect(keptHeight()).toBe(0);
  firstRun.rerender(place(false));
  layOut(194);
  firstRun.unmount();

  const nextRun = render(place(true));
  layOut(1);
  expect(keptHeight()).toBe(194);
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  nextRun.rerender(place(false));
  layOut(250);
  expect(keptHeight()).toBe(0);
  expect(screen.queryByLabelText('Loading')).toBeNull();
});
