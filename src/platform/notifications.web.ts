import type { LocalNotifications } from './notifications';
import { simulatedPhone } from './simulatedPhone';

/** The simulated phone shows none. */
export const notifications: LocalNotifications = {
  onPress: () => () => {},
  takePressed: () => null,
  async cancel() {},
  async cancelAll() {},
  setIconBadge() {},
  permission: async () => simulatedPhone()?.permission('notifications') ?? 'unavailable',
  requestPermission: async () =>
    (await simulatedPhone()?.requestPermission('notifications')) ?? 'unavailable',
};
