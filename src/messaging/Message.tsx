import { handles, type RouteObject } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { onAccountSwitch } from '../lib/onAccountSwitch';
import { toPoints } from '../lib/records/points';
import { isError, noResponseText } from '../lib/server/response';
import { retryLater } from '../lib/server/retryLater';
import { Throttle } from '../lib/Throttle';
import { Trigger } from '../lib/Trigger';
import { notifications } from '../platform/notifications';
import type { BonusRecord } from '../rewards/records';
import { whenModalsAreFree } from '../ui/whenModalsAreFree';
import { CheersModal } from './CheersModal';
import type { MessageRecord } from './MessageModel';
import { messageCalls } from './messageCalls';
import { messageRequests, showNext } from './messageRequests';

declare module '../lib/Trigger' {
  interface Events {
    /** A new message arrived, over the realtime connection or as the response to a request of the app. */
    'Message.onPushReceived': undefined;
  }
}

const received = new Set<MessageRecord['id']>();
/**
 * The messages that were opened in this run, and their bonuses. A bonus may arrive both with its message and on
 * its own.
 */
const seen = { messages: new Set<unknown>(), bonuses: new Set<unknown>() };
/** The last opened message, until its action has run. */
let launched: MessageRecord | null = null;
/** The title of the pressed notification, until its message was found. */
let pressed: string | null = null;
const inboxRetryPause = 5000;
/** The number of calls of `init`. Only the latest one opens a message. */
let inits = 0;

/** The member's messages: receives and opens them, and runs their actions. */
export const Message = {
  ...messageCalls,
  ...messageRequests,

  /**
   * Runs at each start and return to the app. Opens the message of the pressed notification, or else the
   * newest one.
   */
  async init(): Promise<void> {
    const { Feature, Member, Router } = Lib;
    if (Feature.iosPrerelease() || Router.overTaken || isInBackground()) return;
    if (!Member.ready()) {
      Trigger.next('Member.set', 'Message.init', () => Message.init());
      return;
    }
    inits += 1;
    const own = inits;
    const messages = await Message.index();
    if (own !== inits || isInBackground()) return;
    pressed = notifications.takePressed() ?? pressed;
    if (!messages) {
      // A member who pressed a notification is waiting for its message.
      if (pressed) retryLater('Message.init', Message.init, { pause: inboxRetryPause });
      return;
    }
    const announced = pressed && messages.find(({ push_message }) => push_message === pressed);
    pressed = null;
    const message = announced || messages[0];
    if (message?.viewed_at !== null) return;
    // Like a message that comes over the realtime connection, it may bring a bonus or a gift card.
    if (!seen.messages.has(message.id)) Trigger.fire('Message.onPushReceived');
    if (announced || !seen.bonuses.has(bonusIdOf(message)))
      Message.launch(message, Boolean(announced));
  },

  /**
   * Opens a message over the current screen. A message that was opened before opens again only if `isWanted`.
   * While the app is in the background, nothing opens, as the message would count as read.
   */
  launch(message: MessageRecord, isWanted = false) {
    const { id } = message;
    if (handles.tracking_usage || isInBackground() || !isValid(message)) return;
    // During the setup, the message waits in the inbox.
    if (!Lib.Router.ready()) return;
    if (isOnTop(id) || (!isWanted && seen.messages.has(id))) return;
    markAsSeen(message);
    payForView(message);
    Lib.Router.push('message/default', { id, message });
    launched = message;
  },

  /** Shows the message of a bonus as a card, unless that message has already been shown. */
  presentBonus(bonus: BonusRecord) {
    const { message } = bonus;
    if (!message || seen.bonuses.has(bonus.id)) return;
    markAsSeen({ ...message, bonus_id: bonus.id });
    Lib.Modals.component(<Lib.MessageDetail message={message} bonus={bonus} inModal />);
  },

  /** Handles a new message. The same message may arrive several times. */
  onPushReceived(message: MessageRecord) {
    if (!isValid(message) || received.has(message.id)) return;
    received.add(message.id);
    handleNew(message);
  },

  /** Runs the action of a message that the server reports as completed, if the message is still on screen. */
  onServerComplete(message: MessageRecord) {
    if (launched?.id === message.id && isOnTop(message.id)) Message.fireCTA(message);
  },

  /**
   * Opens the target of a message at each press of its button. Points and tracking happen only the first
   * time.
   */
  follow(message: MessageRecord, onNext?: () => void) {
    if (Message.fireCTA(message, onNext)) return;
    if (message.next_message) showAgain(message.next_message).finally(onNext);
    else if (message.goto) Lib.Router.follow(message.goto, { source: 'message' });
  },

  /**
   * Runs the action of a message once: tracking, points, and its target. Returns whether it ran. `onNext` is
   * called when the next message has opened or could not be loaded.
   */
  fireCTA(message: MessageRecord, onNext?: () => void): boolean {
    const { Event, Member, Modals, Router } = Lib;
    const { id, call_to_action_event, next_message, goto } = message;
    const key = `fireCTA/${id}`;
    // The server reports the completion back, which must not run the action again.
    if (launched?.id === id) launched = null;
    // The message of a bonus may have no id, so its presses can't be counted.
    if (id && !Member.isDeveloper() && !Throttle.within_limit(key, 1)) {
      Modals.closeAll();
      return false;
    }
    if (call_to_action_event) Event.track(call_to_action_event);
    if (message.complete_on_call_to_action) Message.complete(message);
    payForAction(message);

    if (next_message) {
      showNext(next_message, key).then((isMade) => {
        if (!isMade) {
          Throttle.rm(key);
          Modals.alert(noResponseText, 'Sorry');
        }
        onNext?.();
      });
      return true;
    }
    Router.closeOverTake();
    if (goto) Router.follow(goto, { source: 'message' });
    else Modals.closeAll();
    return true;
  },
};

const handleNew = limit(100, 'first and latest', (message: MessageRecord) => {
  if (Lib.Feature.iosPrerelease()) return;
  if (message.name === 'Cheers') {
    whenModalsAreFree(() => cheer(message));
    return;
  }
  if (message.message_id && message.goto === 'support') {
    Lib.Zendesk.refreshRequest(message.message_id);
  }
  Lib.Member.load();
  Trigger.fire('Message.onPushReceived');
  Lib.Orbexa.Install.index();
  Message.launch(message);
});

function cheer(message: MessageRecord) {
  if (isInBackground() || seen.messages.has(message.id)) return;
  markAsSeen(message);
  Lib.Modals.component(<CheersModal message={message} />);
}

/** Opens the next message again, which was created at the first press. */
async function showAgain(name: string) {
  const [message] = (await Message.where({ name })) ?? [];
  if (message) Message.launch(message, true);
  else Lib.Modals.alert(noResponseText, 'Sorry');
}

const isInBackground = () => handles.app_state === 'paused';

const isValid = (message?: MessageRecord | null) =>
  Boolean(message?.id && !isError(message.errors));

function isOnTop(id: unknown) {
  const route: RouteObject | undefined = Lib.Router.getNavStack().at(-1);
  return route?.name === 'message/default' && String(route.params?.id) === String(id);
}

const bonusIdOf = ({ bonus_id, bonus }: MessageRecord) => bonus_id ?? bonus?.id;

function markAsSeen(message: MessageRecord) {
  const bonusId = bonusIdOf(message);
  if (message.id) seen.messages.add(message.id);
  if (bonusId) seen.bonuses.add(bonusId);
}

function payForView({ id, title, view_points }: MessageRecord) {
  const points = toPoints(view_points);
  if (!points) return;
  Throttle.once(`message/${id}/view`, () =>
    Lib.Reward.grant(points, {
      exp: 'never',
      notes: `Viewed Message: ${title}`,
      point_type: 'messaging',
      graceful: true,
    }),
  );
}

function payForAction({ id, title, completed_at, call_to_action_points }: MessageRecord) {
  const points = toPoints(call_to_action_points);
  if (!id || !points || completed_at) return;
  Throttle.once(`message/${id}/reward`, () =>
    Lib.Reward.grant(points, { notes: title ?? '', point_type: 'engagement' }),
  );
}

Trigger.on(['Home.mounted', 'App.resume'], 'Message.init', () => Message.init());
Trigger.on('Modals.closeAll', 'Message.launched', () => {
  launched = null;
});
onAccountSwitch('Message', () => {
  pressed = null;
});
