import { act, render, screen } from '@testing-library/react-native';
import { PointsTicker } from './PointsTicker';

test('counting up to a new balance takes the same short time for any difference', async () => {
  jest.useFakeTimers();
  render(<PointsTicker points={1000} />);
  screen.rerender(<PointsTicker points={61_250} />);
  await act(() => jest.advanceTimersByTimeAsync(200));
  expect(screen.queryByText('61,250')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(200));
  screen.getByText('61,250');

  screen.rerender(<PointsTicker points={100} />);
  screen.rerender(<PointsTicker points={0} />);
  await act(() => jest.advanceTimersByTimeAsync(400));
  screen.getByText('0');
});
