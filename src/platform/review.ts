import { isAvailableAsync, requestReview } from 'expo-store-review';

/** The store's own review dialog. */
export interface Review {
  /**
   * Whether the dialog can be shown on this phone. False until the phone has reported it, shortly after the
   * start.
   */
  isAvailable(): boolean;
  /** Requests the dialog. The store decides whether it really appears. */
  request(): void;
}

let isSupported = false;
isAvailableAsync().then(
  (isAvailable) => {
    isSupported = isAvailable;
  },
  () => {},
);

export const review: Review = {
  isAvailable: () => isSupported,
  request: () => {
    requestReview().catch(() => {});
  },
};
