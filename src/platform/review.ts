import { isAvailableAsync, requestReview } from 'expo-store-review';

/** The store's own review dialog. */
export interface Review {
  /** Whether the store can show it here; not before the phone has told, right after the start. */
  isAvailable(): boolean;
  /** Whether the dialog really shows is up to the store. */
  request(): void;
}

let canAsk = false;
isAvailableAsync().then(
  (isAvailable) => {
    canAsk = isAvailable;
  },
  () => {},
);

export const review: Review = {
  isAvailable: () => canAsk,
  request: () => {
    requestReview().catch(() => {});
  },
};
