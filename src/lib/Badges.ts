import { Debug } from './Debug';
import { Store } from './Store';
import { Trigger } from './Trigger';

/** A count or a text. A single blank shows a dot without a number. */
export type Badge = number | string | null | undefined;

const types = {
  home: 'badge.home',
  game: 'badge.game',
  rewards: 'badge.rewards',
  team: 'badge.team',
  trophy: 'badge.trophy',
  profile: 'badge.profile',
} as const;

type Room = keyof typeof types;
type BadgeKey = (typeof types)[Room];

declare module './Store' {
  interface StoredValues extends Record<BadgeKey, Badge> {}
}

declare module './Trigger' {
  interface Events {
    'Badges.updated': undefined;
  }
}

const rooms = Object.keys(types) as Room[];

/** The badges of the tab bar, one for each room. A badge stays until the member opens the room. */
export const Badges = {
  types,

  get(key: BadgeKey): Badge {
    const badge = Store.get(key, Badges._validate) || undefined;
    Debug.log('badges', 'get:badge+val', key, badge);
    return badge;
  },

  all() {
    const badges = Object.fromEntries(rooms.map((room) => [room, Badges.get(types[room])]));
    Debug.log('badges', 'all:badges', badges);
    return badges as Record<Room, Badge>;
  },

  /** Returns whether the badge has changed. */
  set(key: BadgeKey, value: Badge): boolean {
    const isValid = Badges._validate(value);
    Debug.log('badges', 'set:badge+val+isValid', key, value, isValid);
    if (!isValid) return false;
    const badge = value === '' ? ' ' : value;
    if (Badges.get(key) === badge) return false;
    Store.set(key, badge);
    Trigger.fire('Badges.updated');
    return true;
  },

  setAll() {
    for (const room of rooms) Badges.set(types[room], room === 'profile' ? 3 : ' ');
    return true;
  },

  remove(key: BadgeKey) {
    Debug.log('badges', 'remove:badge', key);
    if (!Badges.get(key)) return;
    Store.rm(key);
    Trigger.fire('Badges.updated');
  },

  removeAll() {
    Debug.log('badges', 'removeAll');
    for (const room of rooms) Store.rm(types[room]);
    Trigger.fire('Badges.updated');
  },

  /** Badges also come from servers, so the type alone does not guarantee this. */
  _validate: (value: unknown) => value == null || ['string', 'number'].includes(typeof value),
};
