/*
 * Loads the inbox under one shared key and loads it again when a message arrives or a message or
 * bonus changes.
 */
import { Lib } from '../lib/Lib';
import { useServerData } from '../lib/server/useServerData';
import { Trigger } from '../lib/Trigger';
import type { MessageModel } from './MessageModel';

/**
 * Gives the data under the "messages" key its type.
 */
declare module '../lib/server/useServerData' {
  interface ServerData {
    messages: MessageModel[];
  }
}

/** The newest messages, shared by screens and tiles. Loading them clears their unread badges. */
export const useInbox = () =>
  useServerData(['messages'], load, {
    refreshOn: ['Message.onPushReceived', 'Message.updated', 'Bonus.updated'],
  });

/**
 * Without a list it returns early, so neither the event nor the badges are touched. An empty list
 * fires the event but clears no badges.
 */
async function load() {
  const messages = await Lib.Message.index();
  if (!messages) return undefined;
  Trigger.fire('Messages.fetchData');
  if (messages.length) Lib.Message.remove_badges(messages.map(({ id }) => id));
  return messages;
}
