import type { LocalNotifications } from './notifications';
import { simulatedPhone } from './simulatedPhone';

/** The simulated phone shows none. */
export const notifications: LocalNotifications = {
  onPress: () => () => {},
  async cancel() {},
  async cancelAll() {},
  permission: async () => simulatedPhone()?.permission('notifications') ?? 'unavailable',
  requestPermission: async () =>
    (await simulatedPhone()?.requestPermission('notifications')) ?? 'unavailable',
};
