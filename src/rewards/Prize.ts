import { dispatch, setPrize } from '../lib/actions';
import { askLater, neverMind } from '../lib/askLater';
import { changes } from '../lib/changes';
import { isRecord } from '../lib/isRecord';
import { Lib } from '../lib/Lib';
import { limit } from '../lib/limit';
import { onOtherAccount } from '../lib/onOtherAccount';
import type { MemberRecord } from '../lib/records';
import { isDecided } from '../lib/reply';
import { Store } from '../lib/Store';
import { Throttle } from '../lib/Throttle';
import { Trigger } from '../lib/Trigger';
import { dailyPrize } from './dailyPrize';
import { kindOf } from './kindOf';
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
/** What the member was saving for, when the servers have it no more. */
let gone: MemberRecord['prize_id'];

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
    if (current?.variant && Prize.variant_points(current) !== current.points) {
      Prize.current = Prize.prize_with_variant(current, current.variant);
    }
    return Prize.current ?? {};
  },

  /** `silent` leaves out the analytics event. A second choice within 2 seconds counts at their end. */
  choose(prize?: PrizeRecord | null, silent = false) {
    if (!prize) return;
    choices += 1;
    chooseInTurn(choices, prize, silent);
  },

  /** Answers whether the server has forgotten the choice. */
  async remove(): Promise<boolean> {
    choices += 1;
    return (await removeInTurn(choices)) ?? false;
  },

  /** Forgets the choice on this phone only. */
  reset() {
    choices += 1;
    Prize.current = null;
    Store.rm('prize');
  },

  /** Restores the choice of the last run, then takes the server's record of it. */
  async init(): Promise<void> {
    neverMind('Prize.init');
    const stored = Store.get('prize', {});
    if (stored.id) hold(stored);
    const { prize_id, prize_variant } = Lib.Member.current;
    const number = choices;
    const prize = prize_id ? await Prize.get(prize_id) : undefined;
    if (number !== choices) return;
    if (prize) hold(Prize.prize_with_variant(prize, prize_variant));
    else if (prize === null) {
      gone = prize_id;
      changes.tell();
    } else if (prize_id) askLater('Prize.init', () => Prize.init());
  },

  /** Whether the member is saving for a prize. Its record may still be on its way. */
  isChosen(): boolean {
    const { prize_id } = Lib.Member.current;
    return Boolean(Prize.chosen().id || (prize_id && prize_id !== gone));
  },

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
  async (number: number, prize: PrizeRecord, silent: boolean) => {
    if (number !== choices) return;
    hold(prize);
    const { id, variant, title, name, prize_type, points } = Prize.chosen();
    if (!silent)
      Lib.Event.track('prize_chosen', { id, title: title ?? name, type: prize_type, points });
    await save(number, { prize_id: id, prize_variant: variant });
  },
);

/** The next start takes the server's word for what was chosen: it has to know. */
async function save(number: number, choice: MemberRecord) {
  if (number !== choices) return;
  const answer = await Lib.Remote.post('/member/update.json', { member: choice });
  const member = await Lib.Member.load();
  if (isDecided(answer) || member?.prize_id === choice.prize_id) return;
  askLater('Prize.choose', () => save(number, choice));
}

const removeInTurn = limit(1000, 'first and latest', async (number: number): Promise<boolean> => {
  if (number !== choices) return false;
  const member = { prize_id: null, prize_variant: null };
  const { failed } = await Lib.Remote.post('/member/update.json', { member });
  if (failed) return false;
  await Lib.Member.load();
  if (number === choices) tell(null);
  return true;
});

/** Makes a prize the chosen one on this phone. */
function hold(prize: PrizeRecord) {
  const listed = prize.points || prize.earn_points;
  const points =
    Prize.cost(prize) === 0 ? 0 : listed || Prize.price_to_points(prize.price, prize.provider);
  const name = prize.name || prize.title;
  const template = kindOf(prize) === 'Sweepstakes' ? 'sweepstakes' : prize.template;
  tell({ ...prize, prize_type: 'Giftcard', template, points, earn_points: points, name });
}

function tell(prize: PrizeRecord | null) {
  Prize.current = prize;
  dispatch(setPrize(prize && { ...prize }));
  Store.set('prize', prize);
  Trigger.fire('Prize.chosen');
}

onOtherAccount('Prize', () => {
  Prize.reset();
  Trigger.fire('Prize.chosen');
  Prize.init();
});
// It may have been chosen on another phone.
Trigger.on(['Member.loaded', 'Member.signin'], 'Prize.init', () => {
  if (Prize.isChosen() && !Prize.current?.id) Prize.init();
});
Trigger.on('Home.mounted', 'Prize.setRewardsRoomBadge', () => Prize.setRewardsRoomBadge());
