import { Lib } from '../lib/Lib';
import { onAccountSwitch } from '../lib/onAccountSwitch';
import { formatNumber } from '../lib/records/points';
import { textOf } from '../lib/records/textOf';
import { rememberAccount } from '../lib/rememberAccount';
import { noResponseText, outcomeOf } from '../lib/server/response';
import { fromNowOn, sendOnce } from '../lib/server/sendOnce';
import { Trigger } from '../lib/Trigger';
import { withTimeout } from '../lib/time/withTimeout';
import { addressFault, canArrive } from './delivery';
import { bodyOf, costOf, draftOf, editOf, isAffordable, priceOf } from './draftOf';
import { findPlaced } from './findOrder';
import { kindOf } from './kindOf';
import { latestPrizes } from './latestPrizes';
import { leadToOrders, placedOrders } from './placedOrders';
import type { PrizeRecord, RedemptionDraft, RedemptionRecord } from './records';
import { tellRefusal } from './tellRefusal';

declare module '../lib/Trigger' {
  interface Events {
    /** The order that is being built is ready, or costs something else. */
    'Redemption.start': undefined;
    /** The server has taken an order. */
    'Redemption.redeemed': undefined;
  }
}

interface Options {
  /** An order of the past that the member changes. */
  edited?: RedemptionRecord;
  /** The app gives the points that a new member lacks for it. */
  isFirstCard?: boolean;
  /** Takes the place of the confirmation; it closes only screens of its own. */
  whenPlaced?: () => void;
}

/** What a screen has asked for. The order itself comes once the member's data are there. */
interface Begun extends Options {
  prize: PrizeRecord;
  building?: Promise<RedemptionDraft | undefined>;
}

/** None of these is there to come back to once its order was taken. */
const orderScreens = ['redemption/flow', 'redemption/form', 'redemption/review'] as const;

/** For the price of today. Without it an order goes out at the price that the member has seen. */
const patience = 5000;

let begun: Begun | undefined;
/** On its way to the server. */
let sending: RedemptionDraft | undefined;
/** An order may have arrived, and used up a rebate. */
let isUnclear = false;
let isEntering = false;

/** Orders of prizes. */
export const Redemption = {
  ...placedOrders,

  /** The order that is being built. */
  processing: null as RedemptionDraft | null,
  /** The last order of this run that the server has taken, for its confirmation. */
  placed: null as RedemptionDraft | null,

  /**
   * Begins an order, or the edit of one whose record is handed over. Answers nothing when another
   * start has overtaken this one, or when the member's data cannot be had.
   */
  start(prize: PrizeRecord, options?: Options): Promise<RedemptionDraft | undefined> {
    const order: Begun = { ...options, prize };
    begun = order;
    Redemption.processing = null;
    order.building = build(order);
    return order.building;
  },

  /** For the flow when it opens: the order that a screen has begun, else one for the chosen prize. */
  async open(): Promise<RedemptionDraft | undefined> {
    const order = begun;
    if (!order || order.edited) {
      const prize = Lib.Prize.chosen();
      if (prize.id && kindOf(prize) !== 'Sweepstakes') return Redemption.start(prize);
      // Leads to the prizes, or to the drawing.
      Lib.Prize.redeem();
      return undefined;
    }
    const redemption = await order.building;
    if (order !== begun) return Redemption.open();
    if (!redemption) return Redemption.start(order.prize, order);
    return Object.assign(redemption, priceOf(redemption));
  },

  /** For the flow when it closes. An order with a discount waits for the member, except after "CHANGE". */
  giveUp(isChange = false) {
    if (isChange || !Redemption.processing?.discount) forget();
  },

  /** Sends an order, tells the member how it went and goes on. Answers whether the server has taken it. */
  async save(order: RedemptionDraft): Promise<boolean> {
    const isPressedTwice = order === sending || order === Redemption.placed;
    if (isPressedTwice || isBusy()) return false;
    sending = order;
    const isSameAccount = rememberAccount();
    const agreed = costOf(order);
    if (isUnclear) await Lib.Bonus.init();
    // Its price may have changed while the member was reading.
    if (!order.id) await withTimeout(Lib.Prize.get(order.gift_card_id), patience);
    const isTaken = isSameAccount() && (await send(order, agreed));
    sending = undefined;
    if (isTaken) finish(order);
    return isTaken;
  },

  /** Enters a drawing for its points. Answers whether the member is in. */
  async enter(sweepstakes: PrizeRecord): Promise<boolean> {
    if (isEntering) return false;
    isEntering = true;
    const person = await fetchAddressee();
    const prize = { ...sweepstakes, earn_points: sweepstakes.points };
    const isIn = person !== null && (await Redemption.save(draftOf(prize, person)));
    if (!person) Lib.Modals.alert(noResponseText, 'Error');
    isEntering = false;
    return isIn;
  },
};

async function build(order: Begun): Promise<RedemptionDraft | undefined> {
  const person = await fetchAddressee();
  if (!person || order !== begun) return undefined;
  const { prize, edited, isFirstCard } = order;
  const redemption = edited ? editOf(edited, person) : draftOf(prize, person, isFirstCard);
  Redemption.processing = redemption;
  Trigger.fire('Redemption.start');
  return redemption;
}

/** While the server keeps personal data closed, orders go out without. */
const fetchAddressee = async () =>
  (await Lib.Member.fetchPII()) ?? (Lib.JWT.isClosed() ? {} : null);

/** All values of a gift card share their id and their number. */
const isSame = (a: PrizeRecord, b: PrizeRecord) =>
  a.id === b.id && a.sku === b.sku && a.price === b.price;

function forget() {
  begun = undefined;
  Redemption.processing = null;
}

function isBusy(): boolean {
  if (!sending) return false;
  Lib.Modals.alert('Your last order is still on its way. Please wait a moment.', 'Almost There.');
  return true;
}

/** Tells the member what stands in the way of an order for which they agreed to pay so much. */
function canBeSent(redemption: RedemptionDraft, agreed: number): boolean {
  const { id, data = {} } = redemption;
  if (!id && !latestPrizes.has(data)) {
    Lib.Prize.tellGone(data);
    return false;
  }
  if (!canArrive(redemption)) {
    Lib.Modals.text(addressFault(redemption));
    return false;
  }
  if (!redemption.id) Object.assign(redemption, priceOf(redemption));
  if (costOf(redemption) !== agreed) {
    // A rebate has run out, or the price has changed, while the member was reading.
    Trigger.fire('Redemption.start');
    Lib.Modals.alert(`It costs ${formatNumber(costOf(redemption))} points now.`, 'New Price');
    return false;
  }
  if (isAffordable(redemption)) return true;
  Lib.Modals.alert("You don't have enough points", 'Almost There.');
  return false;
}

/** Answers whether the server has taken it. Else the member learns why. */
async function send(order: RedemptionDraft, agreed: number): Promise<boolean> {
  const isSameAccount = rememberAccount();
  const isNew = fromNowOn();
  // Each press to enter a drawing makes an order of its own.
  const isEntry = kindOf(order.data ?? {}) === 'Sweepstakes';
  const response = await sendOnce<RedemptionRecord>(
    isEntry ? `sweepstakes ${order.gift_card_id}` : order,
    async () =>
      canBeSent(order, agreed)
        ? Lib.Remote.post('/api/v3/redemptions', { redemption: bodyOf(order) })
        : null,
    () => findPlaced(order, isNew),
  );
  if (response === null || !isSameAccount()) return false;
  Lib.Member.load();
  isUnclear = !response;
  if (!response) {
    leadToOrders('We could not find out whether your request has arrived.');
    return false;
  }
  const { isAccepted, reason } = outcomeOf(response);
  // A saved order has a message too, but as a record.
  const refusal = textOf(response.body?.message) || reason;
  if (isAccepted && !refusal) return true;
  tellRefusal(response, refusal || noResponseText);
  return false;
}

/** The server has taken it. */
function finish(order: RedemptionDraft) {
  const isProcessing = order === Redemption.processing;
  const whenPlaced = isProcessing ? begun?.whenPlaced : undefined;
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
  // A message may have come over them.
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
  // By then the messaging service knows that it is used up.
  setTimeout(Lib.Bonus.init, 4000);
}

onAccountSwitch('Redemption', () => {
  forget();
  Redemption.placed = null;
  isUnclear = false;
});
// What the member saves for no longer is not ordered either. A flow on screen keeps its own order.
Trigger.on('Prize.chosen', 'Redemption', () => {
  if (begun && !begun.edited && !isSame(begun.prize, Lib.Prize.chosen())) forget();
});
