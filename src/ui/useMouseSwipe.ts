/** Fingers swipe by themselves. */
export const useMouseSwipe = () => {};
