import { verifyAccount } from '../account/verifyAccount';
import { Lib } from '../lib/Lib';
import { onOtherAccount } from '../lib/onOtherAccount';
import { formatNumber } from '../lib/points';
import { type Answer, isUnauthorized, listOf, outcomeOf } from '../lib/reply';
import { Trigger } from '../lib/Trigger';
import { bodyOf, costOf, draftOf, editOf, isAffordable, priceOf } from './draftOf';
import { kindOf } from './kindOf';
import type { PrizeRecord, RedemptionDraft, RedemptionRecord } from './records';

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

let begun: Begun | undefined;
/** On its way to the server. */
let sending: RedemptionDraft | undefined;
let isEntering = false;
/** Counts the requests for orders. */
let asked = 0;

/** Orders of prizes. */
export const Redemption = {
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
  async save(redemption: RedemptionDraft): Promise<boolean> {
    // Pressed twice.
    if (redemption === sending || redemption === Redemption.placed) return false;
    if (!canBeSent(redemption)) return false;
    sending = redemption;
    const account = Lib.Member.current.id;
    const body = bodyOf(redemption);
    const answer = await Lib.Remote.post('/api/v3/redemptions', { redemption: body });
    const { isAccepted, reason } = outcomeOf(answer);
    if (account !== Lib.Member.current.id) {
      sending = undefined;
      return false;
    }
    const reload = Lib.Member.load();
    if (!isAccepted && !reason) {
      // The order may have arrived all the same: the points on screen tell as much.
      await reload;
      Lib.Modals.confirm(
        'We could not find out whether your request has arrived. Please look in "My Redemptions" before you try again.',
        'Error',
        () => Lib.Router.goto('redemptions'),
        'My Redemptions',
        undefined,
        'Close',
      );
    } else if (!isAccepted) tellRefusal(answer, reason);
    sending = undefined;
    if (isAccepted) finish(redemption, body.prize_type);
    return isAccepted;
  },

  /** Enters a drawing for its points. Answers whether the member is in. */
  async enter(sweepstakes: PrizeRecord): Promise<boolean> {
    if (isEntering) return false;
    isEntering = true;
    const person = await fetchAddressee();
    const prize = { ...sweepstakes, earn_points: sweepstakes.points };
    const isIn = person !== null && (await Redemption.save(draftOf(prize, person)));
    if (!person) Lib.Modals.alert('Please check your connection and try again.', 'Error');
    isEntering = false;
    return isIn;
  },

  /** One page of the member's orders; nothing when the server gave none. */
  async index(page = 1): Promise<RedemptionRecord[] | undefined> {
    asked += 1;
    const number = asked;
    const answer = await Lib.Remote.get<RedemptionRecord[]>('/api/v3/redemptions.json', { page });
    const orders = listOf(answer);
    // A late refusal may be from before the member confirmed the phone.
    if (number === asked) Lib.JWT.setAuthorizedStatus(answer.reply, answer);
    return orders;
  },

  /** Asks the member, then cancels. Answers whether it is cancelled; never, if nobody answers. */
  cancel(order: RedemptionRecord): Promise<boolean> {
    return new Promise((resolve) => {
      Lib.Modals.fork(
        'Cancel Redemption',
        'We will cancel your redemption and not fulfill your reward. Your points will be refunded.\nAre you sure you want to cancel your redemption?',
        [{ title: 'Yes, cancel my reward', callback: () => resolve(sendCancellation(order)) }],
        'No, do not cancel',
        () => resolve(false),
      );
    });
  },

  /** The server tells that an order was fulfilled. */
  onServerCreated({ redemption_count }: { redemption_count?: number }) {
    if (redemption_count == null) return;
    Lib.Member.current.redemption_count = redemption_count;
    Lib.Member.load();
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

/** Tells the member what stands in the way. */
function canBeSent(redemption: RedemptionDraft): boolean {
  if (sending) {
    Lib.Modals.alert('Your last order is still on its way. Please wait a moment.', 'Almost There.');
    return false;
  }
  const agreed = costOf(redemption);
  if (!redemption.id) Object.assign(redemption, priceOf(redemption));
  if (costOf(redemption) !== agreed) {
    // A rebate has come or run out while the member was reading.
    Trigger.fire('Redemption.start');
    Lib.Modals.alert(`It costs ${formatNumber(costOf(redemption))} points now.`, 'New Price');
    return false;
  }
  if (isAffordable(redemption)) return true;
  Lib.Modals.alert("You don't have enough points", 'Almost There.');
  return false;
}

function tellRefusal({ reply }: Answer, reason: string) {
  if (!isUnauthorized(reply)) {
    Lib.Modals.alert(reason, 'Error');
    return;
  }
  Lib.JWT.setAuthorizedStatus(reply);
  verifyAccount();
}

function finish(redemption: RedemptionDraft, kind: RedemptionDraft['prize_type']) {
  const { Event, Modals, Router } = Lib;
  const whenPlaced = redemption === Redemption.processing ? begun?.whenPlaced : undefined;
  Redemption.placed = redemption;
  if (redemption === Redemption.processing) forget();
  if (redemption.id) {
    Modals.alert('We made your changes', 'All Set');
    Router.goto('redemptions');
  } else {
    Lib.Bonus.consume(redemption.rebate?.bonus_ids);
    Trigger.fire('Redemption.redeemed');
    Event.track('reward_earned');
    trackRebate(redemption);
    if (whenPlaced) whenPlaced();
    else if (kind === 'Sweepstakes') {
      Event.track('entered_sweepstakes');
      Modals.alert("You've been entered!", 'Entry Complete');
      Router.goto('redemption/confirmSweepstakes');
    } else Router.goto('redemption/confirm');
  }
  // A message may have come over them.
  Router.forget(orderScreens);
}

function trackRebate({ rebate }: RedemptionDraft) {
  if (!rebate?.bonus_ids.length) return;
  Lib.Event.track(`redemption_with_rebate_${rebate.vendor?.toLowerCase()}`);
  Lib.Event.track('redemption_with_rebate_all_vendors');
  // By then the messaging service knows that it is used up.
  setTimeout(Lib.Bonus.init, 4000);
}

async function sendCancellation(order: RedemptionRecord): Promise<boolean> {
  const redemption = { ...order, status: 'Cancelled', status_cd: 6 };
  const answer = await Lib.Remote.post('/redemptions.json', { redemption });
  if (!outcomeOf(answer).isAccepted) {
    tellRefusal(answer, "Sorry, we couldn't cancel your redemption. Please contact support");
    return false;
  }
  Lib.Member.load();
  Lib.Modals.alert('Your redemption was cancelled! Your points were refunded.');
  Lib.Router.goto('redemptions');
  return true;
}

onOtherAccount('Redemption', () => {
  forget();
  Redemption.placed = null;
});
// What the member saves for no longer is not ordered either. A flow on screen keeps its own order.
Trigger.on('Prize.chosen', 'Redemption', () => {
  if (begun && !begun.edited && !isSame(begun.prize, Lib.Prize.chosen())) forget();
});
