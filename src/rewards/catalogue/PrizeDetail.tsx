import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { Lib } from '../../lib/Lib';
import { isRecord } from '../../lib/records/isRecord';
import { pluralize } from '../../lib/records/pluralize';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { decodeHtml } from '../../ui/decodeHtml';
import { Loader } from '../../ui/Loader';
import { Page } from '../../ui/Page';
import { ProgressCircle } from '../../ui/ProgressCircle';
import { RoomHeader } from '../../ui/RoomHeader';
import { Text } from '../../ui/Text';
import { DayBurst } from '../DayBurst';
import { InfoRow } from '../InfoRow';
import { kindOf } from '../kindOf';
import type { PrizeRecord } from '../records';
import { Card } from './Card';

/** "MY REWARD": the progress towards a prize, and how to earn it. Default: the chosen prize. */
export function PrizeDetail({ prize }: { prize?: PrizeRecord }) {
  // The given prize is shown until the next choice, because its own choice may take up to 2 seconds to count.
  const [former, setFormer] = useState<PrizeRecord>();
  useTrigger('Prize.chosen', () => setFormer(prize));
  const { Prize, Router } = Lib;
  const reward: PrizeRecord = isRecord(prize) && prize !== former ? prize : Prize.chosen();
  const hasReward = reward.id !== undefined;
  const progress = Prize.progress();
  const openPrizes = () => Prize.openGiftCards('prize_detail');
  if (!hasReward && Prize.isChosen()) return <Loader />;

  return (
    <Page>
      <RoomHeader title="MY REWARD" />
      <View style={styles.circle}>
        <ProgressCircle
          size={200}
          value={progress}
          maxValue={100}
          barWidth={10}
          barColor={[Colors.contrastColor(true)]}
          image={Prize.image()}
        />
        {kindOf(reward) !== 'Sweepstakes' && <DayBurst points={Prize.cost(reward)} />}
      </View>
      <Text role="heading" style={[styles.name, { color: Theme.text() }]}>
        {hasReward ? decodeHtml(reward.name || reward.title || '') : 'No Reward Selected Yet'}
      </Text>
      {!hasReward ? (
        <AwesomeButton text="Choose A Reward" onPress={openPrizes} />
      ) : (
        <>
          {progress >= 100 ? (
            <AwesomeButton text="Redeem Now!" onPress={() => Prize.redeem(reward)} />
          ) : (
            <AwesomeButton text="Start Earning Now" onPress={Router.goHome} />
          )}
          <Text style={[styles.link, { color: Theme.text() }]} onPress={openPrizes}>
            Choose a different reward
          </Text>
          <Explanation prize={reward} />
        </>
      )}
    </Page>
  );
}

function Explanation({ prize }: { prize: PrizeRecord }) {
  const days = daysTo(prize);
  const time = (
    <Text key="time" style={styles.time}>
      in a {pluralize(days, 'day')}!
    </Text>
  );
  const delivery = kindOf(prize) === 'Giftcard' ? '7-14' : '30';
  const notes = [
    {
      icon: 'fontawesome|lightbulb-o',
      title: 'How',
      text: days
        ? [`Earn ${Lib.DailyBonus.goal_text()} points a day to redeem this\n`, time]
        : 'You have all the points for it: redeem it today!',
    },
    {
      icon: 'ion|md-time',
      title: 'When',
      text: `It can take up to ${delivery} business days to receive your reward.`,
    },
    {
      icon: 'fontawesome|bell-o',
      title: 'Where',
      text: 'Make sure your push notifications are enabled. That’s how you’ll know when we send your reward!',
    },
  ] as const;
  return (
    <Card style={styles.notes}>
      {notes.map(({ icon, title, text }) => (
        <InfoRow key={title} icon={icon} color={Theme.contrastColor(true)} title={title}>
          {text}
        </InfoRow>
      ))}
    </Card>
  );
}

function daysTo(prize: PrizeRecord) {
  if (kindOf(prize) === 'Sweepstakes') return 1;
  return Lib.Prize.days_to_earn(Lib.Prize.discounted_points(prize));
}

const styles = StyleSheet.create({
  circle: { marginTop: 15 },
  name: { marginHorizontal: 30, fontSize: 20, lineHeight: 26, textAlign: 'center' },
  link: { marginVertical: 10, padding: 10, fontSize: 14, textDecorationLine: 'underline' },
  notes: { paddingVertical: 10 },
  time: { fontWeight: 'bold' },
});
