import { act, renderHook } from '@testing-library/react-native';
import { Trigger } from '../Trigger';
import { useTrigger } from './useTrigger';

test('each component listens on its own, with its latest callback, until it unmounts', async () => {
  const [first, newer, second] = [jest.fn(), jest.fn(), jest.fn()];
  // An event before the mount doesn't count.
  Trigger.fire('App.pause');
  const one = renderHook(
    ({ listener }: { listener: jest.Mock }) => useTrigger(['App.pause', 'App.resume'], listener),
    {
      initialProps: { listener: first },
    },
  );
  renderHook(() => useTrigger('App.pause', second));
  one.rerender({ listener: newer });
  await act(async () => Trigger.fire('App.pause'));
  one.unmount();
  await act(async () => Trigger.fire('App.pause'));
  expect([first, newer, second].map((listener) => listener.mock.calls.length)).toEqual([0, 1, 2]);
});
