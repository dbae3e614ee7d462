/*
 * Checks that a second request within five seconds is dropped together with its callback, and that
 * a failed lookup leaves the last position in place.
 */
import { location } from '../../platform/location';
import { Geo } from './Geo';

test('the position is requested once at a time, and the last known one stays', async () => {
  jest.useFakeTimers();
  const home = { latitude: 1, longitude: 2 };
  const fix = jest.spyOn(location, 'position').mockResolvedValueOnce(home);
  const [first, second] = [jest.fn(), jest.fn()];
  Geo.get_position(first);
  Geo.get_position(second);
  // Lets the first answer arrive and the throttle's window end, so that the next request gets
  // through.
  await jest.advanceTimersByTimeAsync(5_000);
  expect(fix).toHaveBeenCalledTimes(1);
  expect(first).toHaveBeenCalledWith(home);

  fix.mockRejectedValueOnce(new Error('no position'));
  Geo.get_position(second);
  await jest.advanceTimersByTimeAsync(0);
  expect(fix).toHaveBeenCalledTimes(2);
  expect(second).not.toHaveBeenCalled();
  expect(Geo.position).toEqual(home);
});
