import { Lib } from '../lib/Lib';
import { outbox } from '../lib/server/outbox';
import { hasClearOutcome, recordWith, type ServerResponse } from '../lib/server/response';
import { fromNowOn, sendOnce } from '../lib/server/sendOnce';
import { Throttle } from '../lib/Throttle';
import type { MessageRecord } from './MessageModel';
import { type MessageOrder, messageCalls } from './messageCalls';

/** The messages that the app itself has made for the member. They are part of `Message`. */
export const messageOrders = {
  /** Has a message made, and opens it. Answers whether there is one; nothing when no server has decided. */
  async create(order: MessageOrder): Promise<boolean | undefined> {
    const response = await send(order);
    const isMade = takeMade(response);
    return hasClearOutcome(response) ? isMade : undefined;
  },

  /**
   * Has a message made that comes once, or later with `send_at`. Rewards may come along with it. `gate` is
   * that of `Throttle`.
   */
  once(gate: string, order: MessageOrder) {
    Throttle.once(gate, () => orders.add(order));
  },
};

const orders = outbox<MessageOrder, MessageRecord>('message', {
  send: (order) => (order.send_at ? Lib.Message.schedule(order) : Lib.Message.create(order)),
  find: ({ name }) => messageCalls.where({ name: String(name) }),
  createdAt: ({ created_at }) => created_at,
  onFound: () => Lib.Message.init(),
});

const send = (order: MessageOrder) =>
  messageCalls.remote.post<MessageRecord>('/messages.json', order);

/** Opens the message that was asked for. Answers whether there is one. */
function takeMade(response: ServerResponse<MessageRecord>): boolean {
  const message = recordWith(response, 'id');
  if (message) Lib.Message.onPushReceived(message);
  return Boolean(message);
}

/** Has the message made that another one leads to. Answers whether there is one. */
export async function showNext(name: string, key: string): Promise<boolean> {
  const isNew = fromNowOn();
  const response = await sendOnce<MessageRecord>(
    key,
    () => send({ name }),
    async () => {
      const made = await messageCalls.where({ name });
      return made && (made.find(({ created_at }) => isNew(created_at)) ?? null);
    },
  );
  return Boolean(response && takeMade(response));
}
