/*
 * Plays the onboarding video through the events of a simulated player and checks its props, its
 * buttons and the tracked events. The download of the next video is replaced by a counter, and
 * saved files are always found, so a video can show at once. Which video appears depends on the
 * onboarding step, the store and an optional number.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { answered } from '../../../test/services';
import { Lib } from '../../lib/Lib';
import { Store } from '../../lib/Store';
import { Trigger } from '../../lib/Trigger';
import { savedFiles } from '../../platform/savedFiles';
import { DozovErir } from './DozovErir';

const { DozovErirManager } = Lib;
let events: string[];

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  // Played videos are remembered between mounts, so each test has to begin with an empty store.
  Store.clear();
  events = [];
  DozovErirManager.setIndex = 0;
  jest.spyOn(savedFiles, 'find').mockImplementation((address) => `file://${address}`);
  jest.spyOn(DozovErirManager, 'cacheNextSequence').mockResolvedValue();
  jest.spyOn(Lib.Member, 'currentOnboardingStep').mockReturnValue(2);
  jest.spyOn(Lib.Event, 'track').mockImplementation((name) => {
    // The prefix is removed, so "dozoverir_paused" is listed as "paused".
    events.push(name.replace('dozoverir_', ''));
  });
});
// Throttled events must be tracked before the next test begins.
afterEach(() => act(() => jest.advanceTimersByTimeAsync(10_000)));

const video = () => screen.UNSAFE_queryByType('Video' as never);
/**
 * Calls the player's handler for the event, such as the one for "load" with a length of 8.
 */
const tell = (news: string, value?: number) =>
  fireEvent(screen.UNSAFE_getByType('Video' as never), news, value);
const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));

async function show(videoIndex?: number) {
  render(<DozovErir videoIndex={videoIndex} />);
  await act(answered);
}

test('a video can be played, paused, dragged to its end and replayed', async () => {
  await show();
  // The title, which is also the play button, is missing until the player reports that the video
  // has loaded.
  expect(screen.queryByText('Cheers from Pelloran!')).toBeNull();
  tell('load', 8);
  await press('Cheers from Pelloran!');
  tell('time', 3);
  await press('Pause');
  await press('Play');
  expect(video()?.props).toMatchObject({ isPaused: false });

  const slider = screen.getByLabelText('Position');
  fireEvent(slider, 'slidingStart', { nativeEvent: { value: 3 } });
  // Dragging holds the video without counting as a pause: the list of events below contains
  // "paused" once, from the button.
  expect(video()?.props).toMatchObject({ isPaused: true });

  tell('end');
  // Reaching the end asks for the next video, and the replay that follows must not ask again.
  expect(DozovErirManager.cacheNextSequence).toHaveBeenCalledTimes(1);
  await press('Replay');
  expect(video()?.props).toMatchObject({ isPaused: false });
  expect(events).toEqual(['impression', 'started', 'paused', 'resumed', 'finished', 'replayed']);
});

test('closing a video is tracked once, and downloads the next one once', async () => {
  await show();
  tell('load', 8);
  await press('Close');
  // The video was never started, so closing it adds neither "started" nor "finished".
  expect(events).toEqual(['impression', 'dismissed']);
  expect(DozovErirManager.cacheNextSequence).toHaveBeenCalledTimes(1);
});

test('opening a page pauses the running video', async () => {
  await show();
  tell('load', 8);
  await press('Cheers from Pelloran!');
  act(() => Trigger.fire('Page.changed'));
  expect(video()?.props).toMatchObject({ isPaused: true });
});

test('a played video opens again only by its number', async () => {
  await show();
  tell('load', 8);
  await press('Cheers from Pelloran!');
  // Returning to the app checks again which video to show. The running one must survive this,
  // although it already counts as played.
  act(() => Trigger.fire('App.resume'));
  await act(answered);
  expect(screen.getByRole('button', { name: 'Pause' })).toBeTruthy();
  screen.unmount();

  // After a new mount the same step has nothing left to show. Only an explicit number, as in the
  // last part, gets past this.
  await show();
  expect(video()).toBeNull();
  screen.unmount();

  await show(3);
  expect(video()).not.toBeNull();
});

test('the next onboarding step shows its own video', async () => {
  await show();
  tell('load', 8);
  // The step changes from 2 to 3 while the component stays mounted, so the resume has to replace
  // the video.
  jest.mocked(Lib.Member.currentOnboardingStep).mockReturnValue(3);
  act(() => Trigger.fire('App.resume'));
  await act(answered);
  // The new video must report its own load before its title appears.
  tell('load', 8);
  expect(screen.getByText('Alert from Pelloran!')).toBeTruthy();
});
