/*
 * Runs the hourly drawing against a fake server and a fake clock. Each test queues an answer,
 * shows the screen and then lets events or time pass, so the numbers on the screen come either
 * from an answer or from events counted on the phone. The cases cover the count towards an entry,
 * the change at the full hour and the target of the button.
 */
import { act, screen } from '@testing-library/react-native';
import { press } from '../../../test/press';
import { servers } from '../../../test/servers';
import { answered, replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { HourlyPrize } from './HourlyPrize';

const hourly = 'GET /contests/get_hourly';
/**
 * Two events short of the next entry: 8 of 10 are done.
 */
const drawing = {
  id: 1,
  entry_type: 'by_event',
  entry_event_name: 'article_read',
  entry_event_count: 10,
  event_count: 8,
  entry_count: 2,
  entry_event_target: 'feed',
  call_to_action: 'Read ',
};

beforeEach(() => {
  // One minute before ten in local time (month 2 is March), so that a little over 60 seconds lead
  // into the next hour.
  jest.useFakeTimers({ now: new Date(2026, 2, 22, 9, 59, 0) });
  Lib.Build.init();
  Lib.Member.set({ id: 1, player_id: 11, features: [] });
  Trigger.fire('Member.replaced');
  replaceServices({ Event: { track: jest.fn() }, Router: { follow: jest.fn() } });
});

async function show() {
  await showScreen(<HourlyPrize />);
  await act(answered);
}
async function readArticle() {
  await act(async () => Trigger.fire('article_read'));
  await act(answered);
}
const entries = () => screen.getByTestId('Hourly Prize Entries');

test('an event shows at once, and the entry that it completes when the server has counted it', async () => {
  // Fired before the drawing is loaded, so it must not add to the server's count: the screen
  // starts at 8, not 9.
  await act(async () => Trigger.fire('article_read'));
  servers.answer(hourly, drawing);
  await show();
  expect(screen.getByText('8/10')).toBeVisible();
  await readArticle();
  expect(screen.getByText('9/10')).toBeVisible();
  await readArticle();
  expect(screen.getByText('10/10')).toBeVisible();

  servers.answer(hourly, { ...drawing, event_count: 0, entry_count: 3 });
  // Just beyond the 5000 ms that the drawing waits after a completed entry before it asks the
  // server again.
  await act(() => jest.advanceTimersByTimeAsync(5100));
  expect(screen.getByText('0/10')).toBeVisible();
  expect(entries()).toHaveTextContent('3');
  // One request for the first load and one after the tenth event. The ninth was counted without
  // asking.
  expect(servers.received(hourly)).toHaveLength(2);
});

test.each([
  ['while the member watches', () => jest.advanceTimersByTimeAsync(62_000)],
  [
    'while the phone sleeps',
    async () => {
      // Moves the clock to 10:00:01 without running a timer, as when the phone sleeps. The second
      // that follows gives the countdown a chance to notice.
      jest.setSystemTime(Date.now() + 61_000);
      Trigger.fire('App.resume');
      await jest.advanceTimersByTimeAsync(1000);
    },
  ],
])('the next drawing begins at the full hour %s', async (_when, pass) => {
  servers.answer(hourly, drawing);
  await show();
  // Answers the reload that the end of the countdown starts. The new drawing has no entries yet.
  servers.answer(hourly, { ...drawing, id: 2, entry_count: 0 });
  await act(pass);
  await act(answered);
  expect(entries()).toHaveTextContent('0');
  expect(screen.getByTestId('Hourly Prize Timer')).toHaveTextContent(/^59:/);
});

test('the button leads to the screen on which entries are earned', async () => {
  const trivia = { entry_event_name: 'trivia_round_end', entry_event_count: 3, event_count: 1 };
  // Spread last, `trivia` replaces the event name and both counts of the article drawing.
  servers.answer(hourly, { ...drawing, ...trivia, entry_event_target: 'trivia/home' });
  await show();
  await press('Read');
  expect(Lib.Router.follow).toHaveBeenCalledWith('trivia/home', {
    source: 'hourly_prize',
    type: 'trivia/home',
  });
});
