/** Phones don't need it, because members swipe with their fingers. */
export const useMouseSwipe = () => {};
