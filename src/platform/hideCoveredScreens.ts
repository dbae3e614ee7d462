/** Phones don't draw covered screens anyway. */
export const hideCoveredScreens = () => {};
