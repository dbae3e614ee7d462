/** A phone leaves out what lies below the screen in front by itself. */
export const hideCoveredScreens = () => {};
