import { act, render, screen } from '@testing-library/react-native';
import { Countdown } from './Countdown';
import { CountdownTicker } from './CountdownTicker';
import type { CountdownHandle } from './useCountdown';

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-03-22T12:00:00Z') }));

const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
const inSeconds = (seconds: number) => Date.now() + seconds * 1000;
const shown = () => screen.getByTestId('Countdown Timer');

it.each([
  [90, '01:30'],
  [2 * 3600 + 5 * 60 + 7.8, '02:05:07'],
  [25 * 3600 + 5 * 60, '25:05:00'],
  [-1, '00:00'],
])('with %d seconds left reads %s', (seconds, text) => {
  render(<Countdown end_at={inSeconds(seconds)} prepend="Ends in " append="!" />);
  expect(shown()).toHaveTextContent(`Ends in ${text}!`);
});

it('calls back once after the end, but not at the end itself', () => {
  const onComplete = jest.fn();
  const countdown = <Countdown end_at={inSeconds(2)} onComplete={onComplete} />;
  render(countdown);
  pass(2);
  expect(shown()).toHaveTextContent('00:00');
  expect(onComplete).not.toHaveBeenCalled();
  pass(5);
  screen.rerender(countdown);
  expect(onComplete).toHaveBeenCalledTimes(1);
  expect(jest.getTimerCount()).toBe(0);
});

it('calls back if the end had passed before the first render', () => {
  const onComplete = jest.fn();
  render(<CountdownTicker end_at="2026-03-22T11:59:59Z" onComplete={onComplete} />);
  expect(onComplete).toHaveBeenCalledTimes(1);
});

it('never calls back after it was unmounted', () => {
  const onComplete = jest.fn();
  render(<Countdown end_at={inSeconds(2)} onComplete={onComplete} />);
  screen.unmount();
  pass(5);
  expect(onComplete).not.toHaveBeenCalled();
});

it.each(['', null, 'soon'])('never completes for the time "%s"', (end_at) => {
  const onComplete = jest.fn();
  render(<Countdown end_at={end_at} onComplete={onComplete} />);
  pass(2);
  expect(shown()).toHaveTextContent('00:00');
  expect(onComplete).not.toHaveBeenCalled();
});

it('counts down to a later end after a restart', () => {
  const countdown = { current: null as CountdownHandle | null };
  render(<Countdown end_at={inSeconds(1)} ref={countdown} />);
  pass(3);
  screen.rerender(<Countdown end_at={inSeconds(60)} ref={countdown} />);
  act(() => countdown.current?.start());
  pass(1);
  expect(shown()).toHaveTextContent('00:59');
});

it('has a box for each digit', () => {
  render(<CountdownTicker end_at={inSeconds(101 * 3600 + 62)} />);
  expect(screen.getByTestId('CountdownTicker Timer')).toHaveTextContent('101:01:02');
  screen.rerender(<CountdownTicker hourly end_at={inSeconds(62)} />);
  expect(screen.getByTestId('CountdownTicker Timer')).toHaveTextContent('01:02');
});
