/*
 * Checks when members are asked for a rating and how long they are left alone afterwards. Fake
 * timers move the clock, and the store is emptied before each test so that no review time carries
 * over.
 */
import { review } from '../../platform/review';
import { Lib } from '../Lib';
import { Store } from '../Store';
import { Rating } from './Rating';

const minutes = (count: number) => jest.advanceTimersByTime(count * 60_000);

beforeEach(() => {
  jest.useFakeTimers();
  // Removes the spies of the previous test, so that calls are counted from zero.
  jest.restoreAllMocks();
  Store.clear();
  jest.spyOn(review, 'isAvailable').mockReturnValue(true);
  jest.spyOn(review, 'request').mockReturnValue();
  jest.spyOn(Lib.Event, 'track').mockReturnValue();
});

test('members are asked once, some time after a reward', () => {
  // Nothing is due yet, because no review time has been stored.
  Rating.requestInAppReview();
  Rating.setRequestGracePeriod();
  minutes(10);
  Rating.requestInAppReview();
  expect(review.request).not.toHaveBeenCalled();

  // 10 and 6 minutes make 16, just past the grace period of 15.
  minutes(6);
  Rating.requestInAppReview();
  minutes(60);
  Rating.requestInAppReview();
  expect(review.request).toHaveBeenCalledTimes(1);

  // The new review time passes within the hour, but the lock of 7 days from the first request
  // still holds. Another 7 days later it has ended.
  Rating.setRequestGracePeriod();
  minutes(60);
  Rating.requestInAppReview();
  expect(review.request).toHaveBeenCalledTimes(1);
  minutes(7 * 24 * 60);
  Rating.requestInAppReview();
  expect(review.request).toHaveBeenCalledTimes(2);
});

test('the dialog is not requested on phones without it, unless a developer forces it', () => {
  jest.spyOn(review, 'isAvailable').mockReturnValue(false);
  Rating.setRequestGracePeriod();
  minutes(20);
  Rating.requestInAppReview();
  expect(review.request).not.toHaveBeenCalled();
  // Force skips all the checks: the phone's support, the lock and the review time.
  Rating.requestInAppReview(true);
  expect(review.request).toHaveBeenCalledTimes(1);
});

test('members who love the app are sent to the store, and not asked again for a year', () => {
  const goto = jest.spyOn(Lib.Router, 'goto').mockReturnValue();
  const dialogs: unknown[] = [];
  // Accepts each dialog at once, so the second question opens within the same call.
  jest.spyOn(Lib.Modals, 'confirm').mockImplementation((text, _title, onOk) => {
    dialogs.push(text);
    onOk?.();
  });
  Rating.request();
  expect(dialogs).toEqual([
    'Do you love this app?',
    'We love you too! Share the love with an app store rating?',
  ]);
  expect(goto).toHaveBeenCalledWith('rate');

  // Accepting the store rating locks for 360 days: after 359 nothing is shown, after 361 both
  // dialogs come again, which makes four.
  minutes(359 * 24 * 60);
  Rating.request();
  expect(dialogs).toHaveLength(2);
  minutes(2 * 24 * 60);
  Rating.request();
  expect(dialogs).toHaveLength(4);
});
