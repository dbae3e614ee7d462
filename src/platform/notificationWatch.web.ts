/** The simulated phone is no iPhone. */
export const watchNotifications = () => () => {};
