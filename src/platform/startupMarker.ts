/** Marks a milestone of the app's start for performance measurements. */
export const markStartup = (milestone: string) => {
  performance.mark(milestone);
};
