import { Lib } from '../lib/Lib';
import { type Outcome, openOutcome, outbox } from '../lib/server/outbox';
import { hasClearOutcome, recordWith, type ServerResponse } from '../lib/server/response';
import { fromNowOn, sendOnce } from '../lib/server/sendOnce';
import { Throttle } from '../lib/Throttle';
import { TimeHelper } from '../lib/time/TimeHelper';
import type { MessageRecord } from './MessageModel';
import { type MessageRequest, messageCalls } from './messageCalls';

/** Requests messages for the member, on behalf of the app. These operations are part of `Message`. */
export const messageRequests = {
  /** Has the server create a message, and opens it. Returns whether there is one, as far as this is known. */
  async create(request: MessageRequest): Promise<Outcome> {
    const response = await send(request);
    const isMade = openCreated(response);
    return hasClearOutcome(response) ? isMade : openOutcome(response);
  },

  /**
   * Requests a message that must arrive exactly once, as it may contain a reward. With `send_at`, it arrives at
   * that time. `gate` is the key in `Throttle`.
   */
  once(gate: string, template: Template) {
    Throttle.once(gate, () => requests.add(template));
  },
};

interface Template {
  name: string;
  send_at?: string;
}

const requests = outbox<Template, MessageRecord>('message', {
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

const send = (request: MessageRequest) =>
  messageCalls.remote.post<MessageRecord>('/messages.json', request);

/** Opens the created message. Returns whether there is one. */
function openCreated(response: ServerResponse<MessageRecord>): boolean {
  const message = recordWith(response, 'id');
  if (message) Lib.Message.onPushReceived(message);
  return Boolean(message);
}

/** Requests and opens the message that follows another one. Returns whether there is one. */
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
  return Boolean(response && openCreated(response));
}
