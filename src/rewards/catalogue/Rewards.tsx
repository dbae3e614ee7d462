import { useEffect, useState } from 'react';
import { Lib } from '../../lib/Lib';
import { useViewed } from '../../lib/tracking/useViewed';
import { Page } from '../../ui/Page';
import { type Tab, Tabber } from '../../ui/Tabber';
import type { ContestOccurrence } from '../Contests';
import { ContestPrize } from '../drawings/ContestPrize';
import { GearUnavailable } from './GearUnavailable';
import { GiftCards } from './GiftCards';
import { PrizeCurrentHeader } from './PrizeCurrentHeader';
import { RewardsSkeleton } from './RewardsSkeleton';
import { useGiftCards } from './useGiftCards';
import { useSpecials } from './useSpecials';

interface Props {
  /** Name of the tab to open. Upper and lower case don't matter. */
  page?: string;
  source?: string;
}

/** The rewards screen: the chosen prize, and tabs with all others. */
export function Rewards({ page, source = '' }: Props) {
  const specials = useSpecials();
  const giftCards = useGiftCards();
  useViewed('rewards_viewed', { source });
  // After 3 seconds, the tabs are shown even if the specials are still loading.
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const wait = setTimeout(setLate, 3000, true);
    return () => clearTimeout(wait);
  }, []);
  const refresh = () => {
    specials.refresh();
    giftCards.refresh();
  };

  return (
    <Page onRefresh={refresh} isRefreshing={specials.isRefreshing || giftCards.isRefreshing}>
      <PrizeCurrentHeader />
      {specials.data || specials.hasFailed || isLate ? (
        <Tabber tabs={tabsOf(specials.data)} selected={page} />
      ) : (
        <RewardsSkeleton />
      )}
    </Page>
  );
}

function tabsOf(specials: readonly ContestOccurrence[] = []): Tab[] {
  const tabs: Tab[] = [{ name: 'Gift Cards', children: <GiftCards /> }];
  if (Lib.Feature.isAvailable('gear')) {
    tabs.unshift({
      name: 'Gear',
      children: ({ navigation }) => (
        <GearUnavailable openGiftCards={() => navigation.navigate('Gift Cards')} />
      ),
    });
  }
  if (specials.length && !Lib.Feature.iosPrerelease()) {
    tabs.push({
      name: 'Specials',
      children: specials.map((contest, index) => (
        <ContestPrize key={contest.id ?? index} prize={contest} />
      )),
    });
  }
  return tabs;
}
