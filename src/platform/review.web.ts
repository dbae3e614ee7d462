import type { Review } from './review';

export const review: Review = { isAvailable: () => false, request() {} };
