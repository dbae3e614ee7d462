import { requestReview } from 'expo-store-review';

/** The store's own review dialog. */
export interface Review {
  isAvailable(): boolean;
  /** Whether the dialog really shows is up to the store. */
  request(): void;
}

export const review: Review = {
  isAvailable: () => true,
  request: () => {
    requestReview().catch(() => {});
  },
};
