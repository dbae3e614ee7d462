import type { LocalNotifications } from './notifications';
import { simulatedPhone } from './simulatedPhone';

export const notifications: LocalNotifications = {
  async createChannel() {},
  async show(notification) {
    simulatedPhone()?.notify(notification);
  },
  // None of our notifications has actions on the simulated phone.
  onPress: () => () => {},
  takePressed: () => simulatedPhone()?.takePressed() ?? null,
  async cancel(id) {
    simulatedPhone()?.clearNotifications(id);
  },
  async cancelAll() {
    simulatedPhone()?.clearNotifications();
  },
  setIconBadge() {},
  permission: async () => simulatedPhone()?.permission('notifications') ?? 'unavailable',
  requestPermission: async () =>
    (await simulatedPhone()?.requestPermission('notifications')) ?? 'unavailable',
};
