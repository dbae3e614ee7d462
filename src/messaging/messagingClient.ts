import { Lib } from '../lib/Lib';
import { RemoteService } from '../lib/server/RemoteService';

/** Of the service that has the member's messages, and the bonuses that come with them. */
export const messagingClient = new RemoteService(
  () => Lib.Build.remote('messaging', 'api'),
  () => ({ api_key: Lib.Build.get('MESSAGING_API_KEY') }),
);
