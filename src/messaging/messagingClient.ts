import { Lib } from '../lib/Lib';
import { RemoteService } from '../lib/server/RemoteService';

/** The client of the messaging service, which also has the bonuses that come with messages. */
export const messagingClient = new RemoteService(
  () => Lib.Build.remote('messaging', 'api'),
  () => ({ api_key: Lib.Build.get('MESSAGING_API_KEY') }),
);
