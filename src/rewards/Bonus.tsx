import { dispatch } from '../lib/actions';
import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { onAccountSwitch } from '../lib/onAccountSwitch';
import { toPoints } from '../lib/records/points';
import { newestResponses } from '../lib/server/newestResponses';
import { pathSegment } from '../lib/server/pathSegment';
import { listOf, recordWith } from '../lib/server/response';
import { cancelRetry, retryLater } from '../lib/server/retryLater';
import { Throttle } from '../lib/Throttle';
import { Trigger } from '../lib/Trigger';
import { hasEnded } from '../lib/time/hasEnded';
import { messagingClient } from '../messaging/messagingClient';
import { whenModalsAreFree } from '../ui/whenModalsAreFree';
import { kindOf } from './kindOf';
import type { BonusRecord, PrizeRecord, Variant } from './records';

declare module '../lib/Trigger' {
  interface Events {
    /** The list of bonuses has loaded and is not empty. */
    'Bonus.available': undefined;
    /** Another bonus is active, or rebates have changed the prices of prizes. */
    'Bonus.updated': undefined;
  }
}

const beginLoad = newestResponses();

let rebates: BonusRecord[] = [];
let active: BonusRecord | null = null;
/** IDs of rebates that were used. The server may still list them for a while. */
const usedRebates = new Set<unknown>();

/** Offers of the messaging service for a limited time: extra points, and rebates on prizes. */
export const Bonus = {
  bonuses: [] as readonly BonusRecord[],

  /** The bonus that tiles show and that new installs count for. */
  active: () => (hasEnded(active?.expires_at) ? null : active),

  async init(): Promise<void> {
    if (!Lib.Member.ready()) return;
    cancelRetry('Bonus.init');
    const isNewest = beginLoad();
    const params = { page: 1, player_id: Lib.Member.current.player_id };
    const bonuses = listOf(
      await messagingClient.get<BonusRecord[]>('/bonuses/available.json', params),
    );
    if (!bonuses) retryLater('Bonus.init', () => Bonus.init());
    if (!bonuses || !isNewest()) return;
    setBonuses(bonuses);
    const [first] = bonuses;
    if (!first) {
      Bonus.unset();
      return;
    }
    Bonus.set(first);
    showPrizeBonus(bonuses.find(({ bonus_type }) => bonus_type === 'prize'));
    Trigger.fire('Bonus.available');
    Lib.Badges.set(Lib.Badges.types.game, '');
  },

  async find(id?: number | string): Promise<BonusRecord | undefined> {
    return recordWith(
      await messagingClient.get<BonusRecord>(`/bonuses/${pathSegment(id)}.json`),
      'id',
    );
  },

  /** Makes a bonus the active one, unless it has ended. */
  set(bonus: BonusRecord) {
    const isOver = bonus.expired || bonus.completed_at || hasEnded(bonus.expires_at);
    if (bonus.id !== active?.id && !isOver && !isBusy()) activate(bonus);
  },

  unset() {
    if (active) activate(null);
  },

  /** Celebrates a bonus that the member has completed. */
  onAwarded(bonus: BonusRecord) {
    if (isBusy()) return;
    if (bonus.bonus_type !== 'rebate') {
      whenModalsAreFree(() =>
        Lib.Modals.component(
          <Lib.PointsModal
            title="Bonus!"
            subtitle={bonus.message?.title ?? ''}
            points={toPoints(bonus.award_points ?? bonus.points)}
            bonus={bonus}
          />,
        ),
      );
    }
    Bonus.init();
    Lib.Member.load();
    Lib.Orbexa.Install.index();
  },

  /** Marks rebates as used, after an order was accepted. */
  consume(ids: readonly unknown[] = []) {
    for (const id of ids) usedRebates.add(id);
    if (ids.length) Trigger.fire('Bonus.updated');
  },

  /** Returns the rebates that apply to a prize. */
  get_rebates_for_item(prize?: PrizeRecord | null, variant?: Variant | null): BonusRecord[] {
    if (!prize || !rebates.length) return [];
    const price = Lib.Prize.variant_points(prize, variant, true);
    // Rebates don't apply to drawings, and a free entry must not use one up.
    if (!price || kindOf(prize) === 'Sweepstakes') return [];
    const vendors = ['all_vendors', (prize.vendor || prize.provider || '').toLowerCase()];
    return rebates.filter(
      ({ id, vendor, expires_at, rebate_minimum_redemption_points: minimum }) =>
        !usedRebates.has(id) &&
        vendors.includes(vendor ?? '') &&
        !hasEnded(expires_at) &&
        toPoints(minimum) <= price,
    );
  },
};

function setBonuses(bonuses: BonusRecord[]) {
  const isSame = JSON.stringify(bonuses) === JSON.stringify(Bonus.bonuses);
  Bonus.bonuses = bonuses;
  // The new record of the same bonus has the member's latest progress.
  active = bonuses.find(({ id }) => id === active?.id) ?? active;
  rebates = bonuses.filter(({ bonus_type }) => bonus_type === 'rebate');
  if (!isSame) Trigger.fire('Bonus.updated');
}

function activate(bonus: BonusRecord | null) {
  active = bonus;
  dispatch({ type: 'Bonus:Set', bonus: bonus && { ...bonus } });
  Trigger.fire('Bonus.updated');
}

/** Shows the message of a prize bonus once. It waits while another modal is open or the app is paused. */
function showPrizeBonus(bonus?: BonusRecord) {
  if (!bonus?.message || isBusy() || Lib.Modals.visible()) return;
  if (handles.app_state === 'paused') return;
  Throttle.once(`bonus/modal/${bonus.id}`, () => Lib.Message.presentBonus(bonus));
}

/** Bonuses must not cover a full-screen ad, and stay hidden while a store reviews the app. */
const isBusy = () => Lib.Feature.iosPrerelease() || Lib.Router.overTaken;

Trigger.once('Member.set', 'Bonus.init', () => Bonus.init());
// Messages can bring new bonuses.
Trigger.on(
  ['App.resume', 'Redemption.redeemed', 'Message.onPushReceived'],
  'Bonus.init',
  () => Bonus.init(),
  undefined,
  false,
  true,
);
onAccountSwitch('Bonus', () => {
  setBonuses([]);
  Bonus.unset();
  Bonus.init();
});
