import { Page } from '../../ui/Page';
import { GiftCards } from './GiftCards';
import { useGiftCards } from './useGiftCards';

/** The gift cards on a screen of their own. */
export function GiftCardsPage() {
  const { refresh, isRefreshing } = useGiftCards();
  return (
    <Page onRefresh={refresh} isRefreshing={isRefreshing}>
      <GiftCards />
    </Page>
  );
}
