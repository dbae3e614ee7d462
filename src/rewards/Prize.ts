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
import { kindOf } from './kindOf';
import { latestPrizes } from './latestPrizes';
import { prizeCatalogue } from './prizeCatalogue';
import { prizePrices } from './prizePrices';
import type { PrizeRecord } from './records';

declare module '../lib/Trigger' {
  interface Events {
    /** The member is saving for another prize, or for none. */
    'Prize.chosen': undefined;
  }
}

declare module '../lib/Store' {
  interface StoredValues {
    prize: PrizeRecord | null;
  }
}

/** Counts the member's choices. What waits, for its turn or for the server, goes on only as the newest. */
let choices = 0;

/** What points can be spent on, and what the member is saving for. */
export const Prize = {
  ...prizePrices,
  ...prizeCatalogue,
  ...dailyPrize,

  /** At once that of the last run: whether the setup asks for it depends on it. */
  current: Store.get('prize', isRecord) ?? null,

  /** The chosen prize at the price of today; without `id` when there is none. */
  chosen(): PrizeRecord {
    const { current } = Prize;
    if (current && Prize.variant_points(current) !== current.points) {
      Prize.current = Prize.today(current);
    }
    return Prize.current ?? {};
  },

  chosenKind: () => kindOf(Prize.chosen()),

  /** `silent` leaves out the analytics event. A second choice within 2 seconds counts at their end. */
  choose(prize?: PrizeRecord | null, silent = false) {
    if (!prize) return;
    choices += 1;
    chooseInTurn(choices, prize, silent);
  },

  remove() {
    choices += 1;
    tell(null);
    choiceOnServer.tell();
  },

  /** Forgets the choice on this phone only. */
  reset() {
    choices += 1;
    Prize.current = null;
    Store.rm('prize');
  },

  /** Restores the choice of the last run, or the one that the server knows from another phone. */
  async init(): Promise<void> {
    cancelRetry('Prize.init');
    const stored = Store.get('prize', {});
    if (stored.id) hold(stored);
    const { prize_id, prize_variant } = Lib.Member.current;
    if (choiceOnServer.isNewer(Lib.Member.current)) {
      await renew({ id: prize_id ?? undefined, variant: prize_variant });
    } else await Prize.renew();
  },

  /** Asks what the chosen prize costs today, and whether it can still be had. */
  async renew(): Promise<void> {
    if (Prize.current?.id) await renew(Prize.current);
  },

  /** Tells that a prize can't be had any more, and leads to the others. A choice ends with it. */
  tellGone({ name, title }: PrizeRecord) {
    if (Prize.current && !latestPrizes.has(Prize.current)) Prize.remove();
    whenModalsAreFree(() =>
      Lib.Modals.confirm(
        `"${decodeHtml(name || title || '')}" is not available any more. Please choose another reward.`,
        'Reward Unavailable',
        () => Lib.Router.goto('prizes', { source: 'prize_gone' }),
        'See Rewards',
        undefined,
        'Later',
      ),
    );
  },

  /** Whether the member is saving for a prize. Its record may still be on its way. */
  isChosen: (): boolean =>
    Boolean(Prize.chosen().id || (Lib.Member.current.prize_id && !choiceOnServer.isOutdated())),

  /** Chooses the cheapest gear that is offered to new members, for one who has chosen nothing. */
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
    // What the member has chosen meanwhile stays.
    if (!prize || number !== choices) return;
    Prize.choose(Prize.prize_with_variant(prize, Prize.variant(prize)), true);
  },

  /** Chooses a gift card with its first value; answers whether it has one. */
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

  /** Starts the order of a prize, by default the chosen one, and opens its first step. */
  redeem(prize: PrizeRecord = Prize.chosen()) {
    if (!prize.id) Lib.Router.goto('prizes');
    else if (kindOf(prize) === 'Sweepstakes') {
      Lib.Router.goto('sweepstakesDetail', { sweepstakes: prize });
    } else {
      Lib.Redemption.start(prize);
      Lib.Router.goto('redemption/flow');
    }
  },

  /** Marks the room of the rewards, once a day, while the chosen prize can be had. */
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
    hold(prize);
    choiceOnServer.tell();
    const { id, title, name, points } = Prize.chosen();
    if (!silent)
      Lib.Event.track('prize_chosen', { id, title: title ?? name, type: kindOf(prize), points });
  },
);

/** Takes the catalogue's word for a choice. */
async function renew(choice: PrizeRecord) {
  const number = choices;
  const isKnown = choice === Prize.current;
  const prize = await Prize.lookUp(choice);
  if (number !== choices) return;
  if (!latestPrizes.has(choice)) giveUp();
  else if (prize && isKnown) Store.set('prize', Prize.chosen());
  else if (prize) hold(Prize.prize_with_variant(prize, choice.variant));
  else if (!isKnown) retryLater('Prize.init', () => Prize.init());
}

/** Nobody saves for what can't be had. */
function giveUp() {
  const { current } = Prize;
  if (!current) Prize.remove();
  // It was the server that still knew the former choice.
  else if (latestPrizes.has(current)) choiceOnServer.tell();
  else Prize.tellGone(current);
}

/** Makes a prize the chosen one on this phone. */
function hold(prize: PrizeRecord) {
  const { provider, price, points, name, title } = prize;
  const earn_points = prize.earn_points || points || Prize.price_to_points(price, provider);
  tell({ ...Prize.today({ ...prize, earn_points }), name: name || title });
}

function tell(prize: PrizeRecord | null) {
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
  if (choiceOnServer.learn(Lib.Member.current)) Prize.init();
});
Trigger.on('Home.mounted', 'Prize.setRewardsRoomBadge', () => Prize.setRewardsRoomBadge());
