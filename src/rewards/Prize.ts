import { dispatch, setPrize } from '../lib/actions';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { onAccountSwitch } from '../lib/onAccountSwitch';
import { isRecord } from '../lib/records/isRecord';
import { Store } from '../lib/Store';
import { cancelRetry, retryEvents, retryLater } from '../lib/server/retryLater';
import { Throttle } from '../lib/Throttle';
import { Trigger } from '../lib/Trigger';
import { decodeHtml } from '../ui/decodeHtml';
import { whenModalsAreFree } from '../ui/whenModalsAreFree';
import { choiceOnServer } from './choiceOnServer';
import { dailyPrize } from './dailyPrize';
import { isOrderable } from './isOrderable';
import { kindOf } from './kindOf';
import { latestPrizes } from './latestPrizes';
import { prizeCatalogue } from './prizeCatalogue';
import { prizePrices } from './prizePrices';
import type { PrizeRecord } from './records';

declare module '../lib/Trigger' {
  interface Events {
    /** The member has chosen another prize, or none. */
    'Prize.chosen': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    prize: PrizeRecord | null;
  }
}

/** Counts the member's choices, so that an older one can't replace a newer one. */
let choices = 0;

/** The prizes, and the one that the member has chosen to save for. */
export const Prize = {
  ...prizePrices,
  ...prizeCatalogue,
  ...dailyPrize,

  /** Restored while the module loads, because the setup asks for a prize when there is none. */
  current: Store.get('prize', isRecord) ?? null,

  /** The chosen prize at its current price. It has no `id` when none is chosen. */
  chosen(): PrizeRecord {
    const { current } = Prize;
    if (current && Prize.variant_points(current) !== current.points) {
      Prize.current = Prize.today(current);
    }
    return Prize.current ?? {};
  },

  chosenKind: () => kindOf(Prize.chosen()),

  /** Chooses a prize. A second choice within 2 seconds waits until they are over. `silent` sends no analytics event. */
  choose(prize?: PrizeRecord | null, silent = false) {
    if (!prize) return;
    choices += 1;
    chooseInTurn(choices, prize, silent);
  },

  remove() {
    choices += 1;
    setCurrent(null);
    choiceOnServer.send();
  },

  /** Forgets the chosen prize on this phone, but not on the server. */
  reset() {
    choices += 1;
    Prize.current = null;
    Store.rm('prize');
  },

  /** Restores the prize that was chosen before the app was closed, or later on another phone. */
  async init(): Promise<void> {
    cancelRetry('Prize.init');
    const stored = Store.get('prize', {});
    if (stored.id) applyChoice(stored);
    const { prize_id, prize_variant } = Lib.Member.current;
    if (choiceOnServer.isNewer(Lib.Member.current)) {
      await renew({ id: prize_id ?? undefined, variant: prize_variant });
    } else await Prize.renew();
  },

  /** Asks for the current price of the chosen prize, and whether it is still there. */
  async renew(): Promise<void> {
    if (Prize.current?.id) await renew(Prize.current);
  },

  /** Tells the member that a prize is gone. If it was the chosen one, the member has to choose again. */
  showUnavailable({ name, title }: PrizeRecord) {
    if (Prize.current && !latestPrizes.has(Prize.current)) Prize.remove();
    whenModalsAreFree(() =>
      Lib.Modals.confirm(
        `"${decodeHtml(name || title || '')}" is not available any more. Please choose another reward.`,
        'Reward Unavailable',
        () => Prize.openGiftCards('prize_gone'),
        'See Rewards',
        undefined,
        'Later',
      ),
    );
  },

  /** Whether a prize is chosen, even if its record has not loaded yet. */
  isChosen: (): boolean =>
    Boolean(Prize.chosen().id || (Lib.Member.current.prize_id && !choiceOnServer.isOutdated())),

  /** Chooses the cheapest gear for a new member who has chosen nothing. */
  async auto_choose_prize(ids?: unknown): Promise<PrizeRecord | undefined> {
    Lib.Event.track('auto_choose_prize');
    const prizes = (await Prize.onboarding(ids)) ?? [];
    const from = (provider: string) => prizes.filter((prize) => prize.provider === provider);
    const [printed, fanatics] = [from('FanPrint'), from('Fanatics')];
    const [cheapest] = (printed.length ? printed : fanatics).sort(
      (a, b) => Prize.discounted_points(a) - Prize.discounted_points(b),
    );
    if (!cheapest) {
      Lib.Developer.warn('prize_model', 'There is no prize to choose for a new member');
      return undefined;
    }
    Prize.choose(Prize.prize_with_variant(cheapest, Prize.variant(cheapest)), true);
    Lib.Event.onboarding_track('auto_choose_prize');
    return cheapest;
  },

  async auto_choose_prize_by_id(id: number | string): Promise<void> {
    Lib.Event.track('auto_choose_prize_by_id');
    const number = choices;
    const prize = await Prize.get(id);
    // The member may have chosen another prize meanwhile.
    if (!prize || number !== choices) return;
    Prize.choose(Prize.prize_with_variant(prize, Prize.variant(prize)), true);
  },

  /** Chooses the first value of a gift card. Returns whether it has one. */
  async auto_choose_giftcard_by_prize_id(id: number | string): Promise<boolean> {
    Lib.Event.track('auto_choose_giftcard_by_prize_id');
    const number = choices;
    const card = await Prize.get(id);
    const value = card?.cards?.[0];
    if (!card || !value || number !== choices) return false;
    Prize.choose(Prize.prize_with_variant(card, value), true);
    Lib.Event.onboarding_track('auto_choose_giftcard_by_prize_id');
    return true;
  },

  /** Starts the order of a prize, by default the chosen one. */
  redeem(prize: PrizeRecord = Prize.chosen()) {
    if (isOrderable(prize)) {
      Lib.Redemption.start(prize);
      Lib.Router.goto('redemption/flow');
    } else if (!prize.id) Prize.openGiftCards();
    else if (kindOf(prize) === 'Sweepstakes') {
      Lib.Router.goto('sweepstakesDetail', { sweepstakes: prize });
    } else {
      // While gear can't be delivered, its screen offers gift cards instead.
      Lib.Router.goto('gearDetail', { gear: prize });
    }
  },

  /** Shows a badge on the rewards room once a day, while the member has enough points for the chosen prize. */
  setRewardsRoomBadge() {
    if (Prize.progress() < 100) return;
    const { Badges } = Lib;
    Throttle.daily('setting_rewards_room_badge', () => Badges.set(Badges.types.rewards, ''));
  },
};

const chooseInTurn = limit(
  2000,
  'first and latest',
  (number: number, prize: PrizeRecord, silent: boolean) => {
    if (number !== choices) return;
    applyChoice(prize);
    choiceOnServer.send();
    const { id, title, name, points } = Prize.chosen();
    if (!silent)
      Lib.Event.track('prize_chosen', { id, title: title ?? name, type: kindOf(prize), points });
  },
);

/** Updates a choice from the catalogue. */
async function renew(choice: PrizeRecord) {
  const number = choices;
  const isKnown = choice === Prize.current;
  const prize = await Prize.lookUp(choice);
  if (number !== choices) return;
  if (!latestPrizes.has(choice)) removeUnavailable();
  else if (prize && isKnown) Store.set('prize', Prize.chosen());
  else if (prize) applyChoice(Prize.prize_with_variant(prize, choice.variant));
  else if (!isKnown) retryLater('Prize.init', () => Prize.init());
}

/** Removes a choice that is gone. */
function removeUnavailable() {
  const { current } = Prize;
  if (!current) Prize.remove();
  // The choice on this phone is still available. Only the one on the server is gone.
  else if (latestPrizes.has(current)) choiceOnServer.send();
  else Prize.showUnavailable(current);
}

/** Makes a prize the chosen one on this phone, without telling the server. */
function applyChoice(prize: PrizeRecord) {
  const { provider, price, points, name, title } = prize;
  const earn_points = prize.earn_points || points || Prize.price_to_points(price, provider);
  setCurrent({ ...Prize.today({ ...prize, earn_points }), name: name || title });
}

function setCurrent(prize: PrizeRecord | null) {
  Prize.current = prize;
  dispatch(setPrize(prize && { ...prize }));
  Store.set('prize', prize);
  Trigger.fire('Prize.chosen');
}

onAccountSwitch('Prize', () => {
  Prize.reset();
  Trigger.fire('Prize.chosen');
  Prize.init();
});
Trigger.on(retryEvents, 'Prize.renew', () => Prize.renew(), undefined, false, true);
Trigger.on(['Member.loaded', 'Member.signin'], 'Prize.followRecord', () => {
  if (choiceOnServer.readFrom(Lib.Member.current)) Prize.init();
});
Trigger.on('Home.mounted', 'Prize.setRewardsRoomBadge', () => Prize.setRewardsRoomBadge());
