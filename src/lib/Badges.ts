import { Debug } from './Debug';
import { Store } from './Store';
import { Trigger } from './Trigger';

/** A count, or a text as it stands. A single blank is a mark without either. */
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

/** The badges of the tab bar, one a room. They last until the member opens the room. */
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

  /** Answers whether the badge is another one now. */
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

  /** Badges also come from servers, so the type alone does not tell. */
  _validate: (value: unknown) => value == null || ['string', 'number'].includes(typeof value),
};
