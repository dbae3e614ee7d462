import { useEffect } from 'react';
import { Lib } from '../../lib/Lib';
import { Page } from '../../ui/Page';
import { type Tab, Tabber } from '../../ui/Tabber';
import { GearUnavailable } from './GearUnavailable';
import { GiftCards } from './GiftCards';
import { PrizeCurrentHeader } from './PrizeCurrentHeader';
import { RewardsSkeleton } from './RewardsSkeleton';
import { SpecialsList } from './Specials';
import { useGiftCards } from './useGiftCards';
import { useSpecials } from './useSpecials';

interface Props {
  /** Name of the tab to open, in any case. */
  page?: string;
  source?: string;
}

/** All that points can be spent on, under what the member saves for. */
export function Rewards({ page, source = '' }: Props) {
  const specials = useSpecials();
  const giftCards = useGiftCards();
  // biome-ignore lint/correctness/useExhaustiveDependencies: where the member came from
  useEffect(() => Lib.Event.track('rewards_viewed', { source }), []);
  const refresh = () => {
    specials.refresh();
    giftCards.refresh();
  };

  return (
    <Page onRefresh={refresh} isRefreshing={specials.isRefreshing || giftCards.isRefreshing}>
      <PrizeCurrentHeader />
      {specials.data || specials.hasFailed ? (
        <Tabber tabs={tabsOf(Boolean(specials.data?.length))} selected={page} />
      ) : (
        <RewardsSkeleton />
      )}
    </Page>
  );
}

function tabsOf(hasSpecials: boolean): Tab[] {
  const tabs: Tab[] = [{ name: 'Gift Cards', children: <GiftCards /> }];
  if (Lib.Feature.isAvailable('gear')) {
    tabs.unshift({
      name: 'Gear',
      children: ({ navigation }) => (
        <GearUnavailable openGiftCards={() => navigation.navigate('Gift Cards')} />
      ),
    });
  }
  if (hasSpecials && !Lib.Feature.iosPrerelease()) {
    tabs.push({ name: 'Specials', children: <SpecialsList /> });
  }
  return tabs;
}
