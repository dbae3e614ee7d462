import { Lib } from '../lib/Lib';
import { onOtherAccount } from '../lib/onOtherAccount';
import { formatNumber } from '../lib/points';
import { listOf } from '../lib/reply';
import { Trigger } from '../lib/Trigger';
import { bodyOf, draftOf, editOf, isAffordable, priceOf } from './draftOf';
import { outcomeOf } from './outcomeOf';
import type { PrizeRecord, RedemptionDraft, RedemptionRecord } from './records';

declare module '../lib/Trigger' {
  interface Events {
    /** The order that is being built is ready, or costs something else. */
    'Redemption.start': undefined;
    /** The server has taken an order. */
    'Redemption.redeemed': undefined;
  }
}

type Attributes = Partial<RedemptionDraft> | RedemptionRecord;

/** Counts the starts: only the newest one makes the order that is being built. */
let starts = 0;
/** The newest start, for a flow that opens before the member's data are there. */
let starting: Promise<RedemptionDraft | undefined> | undefined;
let onComplete: (() => void) | undefined;
let isSaving = false;
let isEntering = false;

/** Orders of prizes. */
export const Redemption = {
  /** The order that is being built. */
  processing: null as RedemptionDraft | null,
  /** The last order of this run that the server has taken, for its confirmation. */
  placed: null as RedemptionDraft | null,

  /**
   * Begins an order, or the edit of one whose record is handed over. Answers nothing when another
   * start has overtaken this one, or when the member's data cannot be had.
   * `whenPlaced` takes the place of the confirmation; it closes only screens of its own.
   */
  start(
    prize: PrizeRecord,
    attributes?: Attributes,
    whenPlaced?: () => void,
  ): Promise<RedemptionDraft | undefined> {
    forget();
    onComplete = whenPlaced;
    starting = build(starts, prize, attributes);
    return starting;
  },

  /** For the flow when it opens: the order that a screen has begun, else one for the chosen prize. */
  async open(): Promise<RedemptionDraft | undefined> {
    const begun = await starting;
    if (begun && !begun.id && begun === Redemption.processing) return begun;
    const prize = Lib.Prize.chosen();
    if (prize.id) return Redemption.start(prize);
    Lib.Router.goto('prizes');
    return undefined;
  },

  /** For the flow when it closes. An order with a discount waits for the member, except after "CHANGE". */
  giveUp(isChange = false) {
    if (isChange || !Redemption.processing?.discount) forget();
  },

  /** Sends an order, tells the member how it went and goes on. Answers whether the server has taken it. */
  async save(redemption: RedemptionDraft): Promise<boolean> {
    if (isSaving || redemption === Redemption.placed || !canBeSent(redemption)) return false;
    isSaving = true;
    const body = bodyOf(redemption);
    const answer = await Lib.Remote.post('/api/v3/redemptions', { redemption: body });
    const { isAccepted, reason } = outcomeOf(answer);
    const reload = Lib.Member.load();
    if (!isAccepted && !reason) {
      // The order may have arrived all the same: the points on screen tell as much.
      await reload;
      Lib.Modals.alert(
        'We could not find out whether your request has arrived. Please look in "My Redemptions" before you try again.',
        'Error',
      );
    } else if (!isAccepted) Lib.Modals.alert(reason, 'Error');
    isSaving = false;
    if (isAccepted) finish(redemption, body.prize_type);
    return isAccepted;
  },

  /** Enters a drawing for its points. Answers whether the member is in. */
  async enter(sweepstakes: PrizeRecord): Promise<boolean> {
    if (isEntering) return false;
    isEntering = true;
    const person = await Lib.Member.fetchPII();
    const prize = { ...sweepstakes, earn_points: sweepstakes.points };
    const isIn = person !== null && (await Redemption.save(draftOf(prize, person)));
    isEntering = false;
    return isIn;
  },

  /** One page of the member's orders; nothing when the server gave none. */
  async index(page = 1): Promise<RedemptionRecord[] | undefined> {
    const answer = await Lib.Remote.get<RedemptionRecord[]>('/api/v3/redemptions.json', { page });
    const orders = listOf(answer);
    // No orders would read as no access to the member's own data.
    if (!orders || orders.length) Lib.JWT.setAuthorizedStatus(answer.reply, answer);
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

async function build(number: number, prize: PrizeRecord, attributes?: Attributes) {
  const person = await Lib.Member.fetchPII();
  if (!person || number !== starts) return undefined;
  const isEdit = attributes?.id !== undefined;
  const redemption = isEdit
    ? editOf(attributes as RedemptionRecord, person)
    : { ...draftOf(prize, person), ...(attributes as Partial<RedemptionDraft>) };
  Redemption.processing = redemption;
  Trigger.fire('Redemption.start');
  return redemption;
}

function forget() {
  starts += 1;
  starting = undefined;
  onComplete = undefined;
  Redemption.processing = null;
}

/** Tells the member what stands in the way. */
function canBeSent(redemption: RedemptionDraft): boolean {
  const { id, data } = redemption;
  if (!id && data && Lib.Prize.discounted_points(data) !== redemption.points) {
    // A rebate has come or run out while the member was reading.
    Object.assign(redemption, priceOf(data));
    Trigger.fire('Redemption.start');
    Lib.Modals.alert(`It costs ${formatNumber(redemption.points ?? 0)} points now.`, 'New Price');
    return false;
  }
  if (isAffordable(redemption)) return true;
  Lib.Modals.alert("You don't have enough points", 'Almost There.');
  return false;
}

function finish(redemption: RedemptionDraft, kind: RedemptionDraft['prize_type']) {
  const { Event, Modals, Router } = Lib;
  const complete = redemption === Redemption.processing ? onComplete : undefined;
  Redemption.placed = redemption;
  if (redemption === Redemption.processing) forget();
  if (redemption.id) {
    Modals.alert('We made your changes', 'All Set');
    Router.goto('redemptions');
    return;
  }
  Trigger.fire('Redemption.redeemed');
  Event.track('reward_earned');
  trackRebate(redemption);
  if (complete) {
    Router.back();
    complete();
  } else if (kind === 'Sweepstakes') {
    Event.track('entered_sweepstakes');
    Modals.alert("You've been entered!", 'Entry Complete');
    Router.goto('redemption/confirmSweepstakes');
  } else Router.goto('redemption/confirm');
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
  const { isAccepted } = outcomeOf(await Lib.Remote.post('/redemptions.json', { redemption }));
  if (!isAccepted) {
    Lib.Modals.alert("Sorry, we couldn't cancel your redemption. Please contact support", 'Error');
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
Trigger.on('Prize.chosen', 'Redemption', () => {
  const { gift_card_id, data } = Redemption.processing ?? {};
  const { id, sku, price } = Lib.Prize.chosen();
  // An order for what the member saves for no longer ends here; the flow on screen keeps its own.
  if (data && (gift_card_id !== id || data.sku !== sku || data.price !== price))
    Redemption.giveUp(true);
});
