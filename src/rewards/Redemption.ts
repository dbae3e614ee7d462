import { Lib } from '../lib/Lib';
import { onAccountSwitch } from '../lib/onAccountSwitch';
import { noResponseText } from '../lib/server/response';
import { Trigger } from '../lib/Trigger';
import { draftOf, editOf, priceOf } from './draftOf';
import { isOrderable } from './isOrderable';
import { kindOf } from './kindOf';
import { placedOrders } from './placedOrders';
import type { PrizeRecord, RedemptionDraft, RedemptionRecord } from './records';
import { sendOrder } from './sendOrder';

declare module '../lib/Trigger' {
  interface Events {
    /** The order that is being built is ready, or its price has changed. */
    'Redemption.start': undefined;
    /** The server accepted an order. */
    'Redemption.redeemed': undefined;
  }
}

interface Options {
  /** An earlier order, which the member is editing. */
  edited?: RedemptionRecord;
  /** It is a new member's first gift card: the app adds the points that are missing. */
  isFirstCard?: boolean;
  /** Runs instead of the confirmation. It must close no screens but its own. */
  whenPlaced?: () => void;
}

/** The order that a screen has started. It is built as soon as the member's personal data has loaded. */
interface StartedOrder extends Options {
  prize: PrizeRecord;
  building?: Promise<RedemptionDraft | undefined>;
}

/** The screens of an order. The back button doesn't lead to them any more once the order is placed. */
const orderScreens = ['redemption/flow', 'redemption/form', 'redemption/review'] as const;

let started: StartedOrder | undefined;
/** The order that is being sent. */
let sending: RedemptionDraft | undefined;
let isEntering = false;

/** Orders of prizes. */
export const Redemption = {
  ...placedOrders,

  /** The order that is being built. */
  processing: null as RedemptionDraft | null,
  /** The last order that the server accepted since the app was started, for the confirmation. */
  placed: null as RedemptionDraft | null,

  /**
   * Starts a new order, or the edit of an earlier one. Returns undefined when another order was started
   * meanwhile, or when the member's personal data doesn't load.
   */
  start(prize: PrizeRecord, options?: Options): Promise<RedemptionDraft | undefined> {
    const order: StartedOrder = { ...options, prize };
    started = order;
    Redemption.processing = null;
    order.building = build(order);
    return order.building;
  },

  /** Returns the order for the flow that opens: the one that was started, or a new one for the chosen prize. */
  async open(): Promise<RedemptionDraft | undefined> {
    const order = started;
    if (!order || order.edited) {
      const prize = Lib.Prize.chosen();
      if (isOrderable(prize)) return Redemption.start(prize);
      // Opens the gift cards, or the screen of the prize.
      Lib.Prize.redeem();
      return undefined;
    }
    const { building } = order;
    // Screens call this until they have an order. If a response is lost, the next call sends a new request.
    order.building = undefined;
    const redemption = Redemption.processing ?? (await building) ?? (await build(order));
    if (order !== started) {
      // The member has left or placed the order, or opened another one. An edit has its own screens.
      return started && !started.edited ? Redemption.open() : undefined;
    }
    return redemption && Object.assign(redemption, priceOf(redemption));
  },

  /** Forgets the order when its flow closes. One with a discount is kept, unless the member changes the prize. */
  giveUp(isChange = false) {
    if (isChange || !Redemption.processing?.discount) forget();
  },

  /** Sends an order, and tells the member the outcome. Returns whether the server accepted it. */
  async save(order: RedemptionDraft): Promise<boolean> {
    const isPressedTwice = order === sending || order === Redemption.placed;
    if (isPressedTwice || isBusy()) return false;
    sending = order;
    const isAccepted = await sendOrder(order);
    sending = undefined;
    if (isAccepted) finish(order);
    return isAccepted;
  },

  /** Whether an order is on its way to the server. */
  isSending: () => Boolean(sending),

  /** Enters a drawing for its price in points. Returns whether the server accepted the entry. */
  async enter(sweepstakes: PrizeRecord): Promise<boolean> {
    if (isEntering) return false;
    isEntering = true;
    const person = await fetchAddressee();
    const { points } = sweepstakes;
    // The daily prize may have no type, or the type of the prize that can be won.
    const prize = { ...sweepstakes, prize_type: 'Sweepstakes', earn_points: points } as const;
    const isIn = person !== null && (await Redemption.save(draftOf(prize, person)));
    if (!person) Lib.Modals.alert(noResponseText, 'Error');
    isEntering = false;
    return isIn;
  },
};

async function build(order: StartedOrder): Promise<RedemptionDraft | undefined> {
  const person = await fetchAddressee();
  if (!person || order !== started) return undefined;
  // Another request was faster, and the member may have changed the order since.
  if (Redemption.processing) return Redemption.processing;
  const { prize, edited, isFirstCard } = order;
  const redemption = edited ? editOf(edited, person) : draftOf(prize, person, isFirstCard);
  Redemption.processing = redemption;
  Trigger.fire('Redemption.start');
  return redemption;
}

/** The member's personal data. Empty while the server wants a code first: orders are sent without it then. */
const fetchAddressee = async () =>
  (await Lib.Member.fetchPII()) ?? (Lib.JWT.isClosed() ? {} : null);

/** The values of a gift card have the same id and number, and differ in their price only. */
const isSame = (a: PrizeRecord, b: PrizeRecord) =>
  a.id === b.id && a.sku === b.sku && a.price === b.price;

function forget() {
  started = undefined;
  Redemption.processing = null;
}

function isBusy(): boolean {
  if (!sending) return false;
  Lib.Modals.alert('Your last order is still on its way. Please wait a moment.', 'Almost There.');
  return true;
}

/** Continues after the server has accepted an order. */
function finish(order: RedemptionDraft) {
  const isProcessing = order === Redemption.processing;
  const whenPlaced = isProcessing ? started?.whenPlaced : undefined;
  Redemption.placed = order;
  if (isProcessing) forget();
  if (order.id) {
    Lib.Modals.alert('We made your changes', 'All Set');
    Lib.Router.goto('redemptions');
  } else {
    Lib.Bonus.consume(order.rebate?.bonus_ids);
    Trigger.fire('Redemption.redeemed');
    Lib.Event.track('reward_earned');
    trackRebate(order);
    if (whenPlaced) whenPlaced();
    else confirm(order);
  }
  // A message may have opened above the screens of the order.
  Lib.Router.forget(orderScreens);
}

function confirm({ data: prize = {} }: RedemptionDraft) {
  if (kindOf(prize) !== 'Sweepstakes') {
    Lib.Router.goto('redemption/confirm');
    return;
  }
  Lib.Event.track('entered_sweepstakes');
  Lib.Modals.alert("You've been entered!", 'Entry Complete');
  Lib.Router.goto('redemption/confirmSweepstakes');
}

function trackRebate({ rebate }: RedemptionDraft) {
  if (!rebate?.bonus_ids.length) return;
  Lib.Event.track(`redemption_with_rebate_${rebate.vendor?.toLowerCase()}`);
  Lib.Event.track('redemption_with_rebate_all_vendors');
  // By then, the messaging service knows that the rebate is used up.
  setTimeout(Lib.Bonus.init, 4000);
}

onAccountSwitch('Redemption', () => {
  forget();
  Redemption.placed = null;
});
// An order that was started for the former choice is forgotten. A flow that is already open keeps its order.
Trigger.on('Prize.chosen', 'Redemption', () => {
  if (started && !started.edited && !isSame(started.prize, Lib.Prize.chosen())) forget();
});
