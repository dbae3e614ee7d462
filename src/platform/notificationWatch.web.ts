/** The phone in a browser is no iPhone. */
export const watchNotifications = () => () => {};
