import type { LocalNotifications } from './notifications';

/** The simulated phone shows none. */
export const notifications: LocalNotifications = {
  onPress: () => () => {},
  async cancel() {},
  async cancelAll() {},
};
