import { useIsAuthorized } from '../account/useIsAuthorized';
import { useOrders } from '../rewards/redemption/orders';

/**
 * Whether the server shows the member's personal data. After a start nobody knows before the first
 * orders have come or were refused: undefined until then.
 */
export function usePersonalAccess(): boolean | undefined {
  const isAuthorized = useIsAuthorized();
  const { data: orders, hasFailed } = useOrders();
  return isAuthorized || (orders || hasFailed ? false : undefined);
}
