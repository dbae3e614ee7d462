import { Lib } from '../../lib/Lib';
import { Store } from '../../lib/Store';

declare module '../../lib/Store' {
  interface StoredValues {
    /** The permissions that were already paid for on this phone, by their names in the points history. */
    'permissions/paid': string[];
  }
}

const paid = () => Store.get('permissions/paid', []);

export const hasEarnedPermission = (notes: string) => paid().includes(notes);

/**
 * Gives points for a permission that the member has just granted. Each phone gets them only once, even
 * when another member uses it. The server knows that too, so its refusal is not shown.
 */
export function earnPermission(points: number, notes: string) {
  if (hasEarnedPermission(notes)) return;
  Store.set('permissions/paid', [...paid(), notes]);
  Lib.Reward.grant(points, { notes, exp: 'never', point_type: 'engagement', graceful: true });
}
