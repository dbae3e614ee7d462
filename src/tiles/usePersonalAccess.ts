import { Lib } from '../lib/Lib';
import { useOrders } from '../rewards/redemption/orders';

/**
 * Whether the server shows the member's personal data. After a start nobody knows before the first
 * orders have come or were refused: undefined until then.
 */
export function usePersonalAccess(): boolean | undefined {
  const { data: orders, hasFailed } = useOrders();
  return Lib.JWT.isAuthorized() || (orders || hasFailed ? false : undefined);
}
