import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Colors } from '../../../account/Colors';
import { ArrayHelper } from '../../../lib/ArrayHelper';
import { Lib } from '../../../lib/Lib';
import { useServerData } from '../../../lib/server/useServerData';
import { MerchantNote } from '../../../rewards/catalogue/MerchantNote';
import { PrizeRow } from '../../../rewards/catalogue/PrizeRow';
import type { PrizeRecord } from '../../../rewards/records';
import { GrowingRows } from '../../../ui/GrowingRows';
import { Loader } from '../../../ui/Loader';
import { OnboardingHeader } from './OnboardingHeader';

declare module '../../../lib/server/useServerData' {
  interface ServerData {
    'onboarding prizes': PrizeRecord[];
  }
}

const longChoice = 30_000;

/** Lets new members choose their first reward. */
export function OnboardingPrizes() {
  const { data: prizes } = useServerData(['onboarding prizes'], load);
  useEffect(() => {
    const { Event } = Lib;
    Event.onboarding_track('prize_selector');
    const timer = setTimeout(() => Event.onboarding_track('slow_prize_selection'), longChoice);
    return () => clearTimeout(timer);
  }, []);

  if (!prizes?.length) return <Loader />;
  return (
    <ScrollView style={styles.page}>
      <OnboardingHeader
        title="Choose your reward below."
        label="Pick the reward you want to earn for FREE!"
      />
      <GrowingRows
        items={ArrayHelper.pairArray(prizes)}
        renderRow={(pair) => <PrizeRow items={pair} />}
      />
      <MerchantNote />
    </ScrollView>
  );
}

async function load() {
  const { AppsFlyer, Event, Member, Prize } = Lib;
  Event.onboarding_track('prizes_start_load');
  const prizes = await Prize.onboarding(AppsFlyer.installData().af_sub2, Member.current.gender);
  if (prizes) Event.onboarding_track(prizes.length ? 'prizes_loaded' : 'prizes_empty');
  return prizes;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.offWhite } });
