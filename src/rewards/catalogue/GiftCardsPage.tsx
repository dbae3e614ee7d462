import { Page } from '../../ui/Page';
import { GiftCards } from './GiftCards';
import { useGiftCards } from './useGiftCards';

/** The screen with all gift cards. */
export function GiftCardsPage() {
  const { refresh, isRefreshing } = useGiftCards();
  return (
    <Page onRefresh={refresh} isRefreshing={isRefreshing}>
      <GiftCards />
    </Page>
  );
}
