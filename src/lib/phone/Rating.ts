import { review } from '../../platform/review';
import { Debug } from '../Debug';
import { Lib } from '../Lib';
import { Store } from '../Store';
import { Throttle } from '../Throttle';
import { TimeHelper } from '../time/TimeHelper';

declare module '../Store' {
  interface StoredValues {
    /** The earliest time at which the store's review dialog may be requested. */
    ratingReviewTime: string | null;
  }
}

const tag = 'ratings';
const lock = 'rating/request';

/** Asks members to rate the app, at a good moment and not too often. */
export const Rating = {
  /** Members who have just received something are asked a little later. */
  setRequestGracePeriod(start = new Date(), minutes = 15) {
    const time = TimeHelper.add(start, minutes, 'minutes');
    Store.set('ratingReviewTime', time.toISOString());
    Debug.log(tag, 'setRequestGracePeriod', time);
    return time;
  },

  /** Requests the store's own dialog. Developers can force it. */
  requestInAppReview(force = false) {
    Debug.log(tag, 'requestInAppReview()');
    if (!force && !isDue()) return;
    Debug.log(tag, 'requestInAppReview()', 'SUCCESS: requesting');
    Lib.Event.track('rating_request');
    Store.set('ratingReviewTime', null);
    Throttle.lock(lock, 7, 'days');
    review.request();
  },

  isAvailable() {
    const isAvailable = Rating.isDeviceCompatible() && !Rating.isThrottleLocked();
    Debug.log(tag, 'isAvailable', isAvailable);
    return isAvailable;
  },

  isDeviceCompatible() {
    const isCompatible = review.isAvailable();
    Debug.log(tag, 'isDeviceCompatible', isCompatible);
    return isCompatible;
  },

  isThrottleLocked() {
    const isLocked = Throttle.locked(lock);
    Debug.log(tag, 'isThrottleLocked', isLocked);
    return isLocked;
  },

  /** Sends satisfied members to the store, and the others to our help desk. */
  request() {
    Debug.log(tag, 'request()');
    if (Throttle.locked(lock)) return;
    Throttle.lock(lock, 7, 'days');
    Lib.Event.track('rating_request');
    Lib.Modals.confirm(
      'Do you love this app?',
      'Rating',
      askForRating,
      'Big Time!',
      askForFeedback,
      'Not so much...',
    );
  },
};

function isDue() {
  if (!Rating.isAvailable()) return false;
  const time = Store.get('ratingReviewTime', '');
  Debug.log(tag, 'requestInAppReview:ratingReviewTime', time);
  return time !== '' && TimeHelper.hasPassed(time);
}

function askForRating() {
  Lib.Modals.confirm(
    'We love you too! Share the love with an app store rating?',
    'Sweet!',
    () => {
      Throttle.lock(lock, 360, 'days');
      Lib.Event.track('rating_love');
      Lib.Router.goto('rate');
    },
    'You bet',
    () => Lib.Event.track('rating_love_not_yet'),
    'Not yet',
  );
}

function askForFeedback() {
  Lib.Modals.confirm(
    'We want to make it better! Help us out by letting us know what we can do better?',
    'Our Bad',
    () =>
      setTimeout(() => {
        Lib.Event.track('rating_feedback');
        Lib.Zendesk.startChat('rating');
      }, 500),
    'Sure',
    () => Lib.Event.track('rating_feedback_not_now'),
    'Not Now',
  );
}
