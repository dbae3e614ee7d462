/** Marks a milestone of the app's start for whoever measures it. */
export const markStartup = (milestone: string) => {
  performance.mark(milestone);
};
