import type { PushMessages } from './pushMessages';
import { simulatedPhone } from './simulatedPhone';

export const pushMessages: PushMessages = {
  onMessage(handler) {
    simulatedPhone()?.onPushMessage((data) => handler({ data }));
  },
  async token() {
    const token = simulatedPhone()?.deviceId;
    if (!token) throw new Error('Only the simulated phone gets messages');
    return token;
  },
  onToken() {},
};
