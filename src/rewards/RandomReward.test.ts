import { RandomReward } from './RandomReward';

test.each([
  [3, undefined, 6],
  [10, 40, 40],
])('rewards around %s points never leave their range', (average, cap, highest) => {
  const random = jest.spyOn(Math, 'random');
  for (const chance of [0, 0.5, 0.999]) {
    random.mockReturnValue(chance);
    const reward = RandomReward.rand(average, cap);
    expect(reward).toBe(Math.max(1, Math.round(chance * highest)));
  }
});

test('listeners get the next value until they are removed', () => {
  const listener = jest.fn();
  const stop = RandomReward.onChange('webview', listener);
  RandomReward.set('high5', 5);
  RandomReward.set('webview', 0);
  stop();
  RandomReward.refresh('webview');
  expect(listener.mock.calls).toEqual([[0]]);
  expect(RandomReward.currentValue('webview')).toBeGreaterThan(0);
});
