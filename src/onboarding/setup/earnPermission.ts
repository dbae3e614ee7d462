import { Lib } from '../../lib/Lib';
import { Store } from '../../lib/Store';

declare module '../../lib/Store' {
  interface StoredValues {
    /** The permissions that were paid for on this phone, as the member's history names them. */
    'permissions/paid': string[];
  }
}

const paid = () => Store.get('permissions/paid', []);

export const hasEarnedPermission = (notes: string) => paid().includes(notes);

/**
 * Gives points for a permission that the member has just allowed, once a phone: also a second member
 * gets none for what was allowed before. A refusal is no news: the app was here before.
 */
export function earnPermission(points: number, notes: string) {
  if (hasEarnedPermission(notes)) return;
  Store.set('permissions/paid', [...paid(), notes]);
  Lib.Reward.grant(points, { notes, exp: 'never', point_type: 'engagement', graceful: true });
}
