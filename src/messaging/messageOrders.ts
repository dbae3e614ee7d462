import { Lib } from '../lib/Lib';
import { type Outcome, openOutcome, outbox } from '../lib/server/outbox';
import { hasClearOutcome, recordWith, type ServerResponse } from '../lib/server/response';
import { fromNowOn, sendOnce } from '../lib/server/sendOnce';
import { Throttle } from '../lib/Throttle';
import { TimeHelper } from '../lib/time/TimeHelper';
import type { MessageRecord } from './MessageModel';
import { type MessageOrder, messageCalls } from './messageCalls';

/** Messages that the app itself orders for the member. These operations are part of `Message`. */
export const messageOrders = {
  /** Orders a message and opens it. Returns whether there is one, as far as this is known. */
  async create(order: MessageOrder): Promise<Outcome> {
    const response = await send(order);
    const isMade = openOrdered(response);
    return hasClearOutcome(response) ? isMade : openOutcome(response);
  },

  /**
   * Orders a message that must come exactly once, as it may carry a reward. With `send_at` it comes later.
   * `gate` is the key in `Throttle`.
   */
  once(gate: string, order: Template) {
    Throttle.once(gate, () => orders.add(order));
  },
};

interface Template {
  name: string;
  send_at?: string;
}

const orders = outbox<Template, MessageRecord>('message', {
  send: ({ name, send_at }) =>
    TimeHelper.hasPassed(send_at)
      ? Lib.Message.create({ name })
      : Lib.Message.schedule({ name, send_at }),
  // The server doesn't list messages that are still to come, and a retry could bring the same one twice.
  find: async ({ name, send_at }) =>
    isStillToCome(send_at) ? undefined : messageCalls.where({ name }),
  createdAt: ({ created_at }) => created_at,
  onFound: () => Lib.Message.init(),
});

/** The server may need a while to send what is due. */
const isStillToCome = (send_at?: string) =>
  send_at !== undefined && !TimeHelper.hasPassed(TimeHelper.add(new Date(send_at), 1, 'hours'));

const send = (order: MessageOrder) =>
  messageCalls.remote.post<MessageRecord>('/messages.json', order);

/** Opens the ordered message. Returns whether there is one. */
function openOrdered(response: ServerResponse<MessageRecord>): boolean {
  const message = recordWith(response, 'id');
  if (message) Lib.Message.onPushReceived(message);
  return Boolean(message);
}

/** Orders and opens the message that another one leads to. Returns whether there is one. */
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
  return Boolean(response && openOrdered(response));
}
