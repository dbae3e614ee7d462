import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { formatNumber, toPoints } from '../lib/records/points';
import { useRewardHistory } from '../rewards/points/RecentPoints';
import { useDailyPoints } from '../rewards/points/useDailyPoints';
import { Dimensions } from '../ui/Dimensions';
import { Gauge } from '../ui/Gauge';
import { SVG } from '../ui/icons/SVG';
import { ListStatus } from '../ui/List';
import { Skeleton } from '../ui/Skeleton';
import { Text } from '../ui/Text';
import { PlainTile } from '../ui/tiles/PlainTile';
import { useReservedHeight } from '../ui/tiles/TileSlot';

const goal = 5000;
/** Shown as the bonus for each day of a streak. What is paid depends on the setting `daily_goal_bonus`. */
const days = [500, 1000, 1500, 2000, 2500];

interface Streak {
  /** Points earned today. */
  points: number;
  /** Completed days of the streak. Today counts as soon as its bonus was paid. */
  daysDone: number;
  isPaid: boolean;
  topBonus: number;
}

/** Shows today's progress towards the daily goal, and the bonus that grows with each day in a row. */
export function FivekDailyTile() {
  const points = toPoints(Lib.Member.current.daily_points);
  const { DailyBonus } = Lib;
  const { data: rewards, hasFailed } = useRewardHistory();
  const dailyPoints = useDailyPoints();
  const isLoaded = dailyPoints.data && (rewards || hasFailed);
  useReservedHeight(!isLoaded && !dailyPoints.hasFailed);
  const gauge = <DayGauge percent={Lib.Member.percentToday()} />;
  if (!isLoaded) {
    return (
      <PlainTile icon={gauge} testID="FivekDailyTileView">
        <ListStatus
          list={dailyPoints}
          skeleton={<StreakSkeleton />}
          empty={<StreakSkeleton />}
          what="Your streak"
        />
      </PlainTile>
    );
  }

  const daysDone = DailyBonus.currentDayEarned();
  const isMissing = (day: number) => DailyBonus.isMissing(day, rewards ?? []);
  const isPaid = daysDone === DailyBonus.consecutive_days() && !isMissing(daysDone);
  const streak = { points, daysDone, isPaid, topBonus: DailyBonus.maxBonus() };
  const [before, amount, after] = streakLine(streak);
  return (
    <PlainTile
      icon={gauge}
      title={streakTitle(streak)}
      subtitle={[
        before,
        amount && (
          <Text key="amount" style={[styles.amount, { color: Theme.gold() }]}>
            {amount}
          </Text>
        ),
        after,
      ]}
      testID="FivekDailyTileView"
    >
      <View style={styles.days}>
        {days.map((bonus, index) => (
          <FivekDailyStep
            key={bonus}
            day={index + 1}
            bonus={bonus}
            isDone={index < daysDone}
            isPaid={!isMissing(index + 1)}
            isToday={index === daysDone}
            isGoalMet={points >= goal}
          />
        ))}
      </View>
    </PlainTile>
  );
}

const DayGauge = ({ percent }: { percent: number }) => (
  <View style={styles.gauge}>
    <Gauge
      fill={percent}
      tintColor={Theme.contrastColor(true)}
      backgroundColor={Theme.isDefault() ? 'rgba(255, 255, 255, 0.2)' : Colors.gray8}
    />
    <Text style={[styles.goal, { color: Theme.text() }]}>5k</Text>
  </View>
);

/** Stands in for the streak until the history has loaded: today's bonus depends on the days before. */
const StreakSkeleton = () => (
  <Skeleton style={styles.skeleton}>
    <View style={[styles.line, { height: 34 }]} />
    <View style={styles.line} />
    <View style={styles.days}>
      {days.map((bonus) => (
        <View key={bonus} style={styles.placeholder} />
      ))}
    </View>
  </Skeleton>
);

export function streakTitle({ points, daysDone, isPaid }: Streak): string {
  if (points < goal) return `Earn ${formatNumber(days[daysDone] ?? 0)} Bonus Points!`;
  if (!isPaid || daysDone >= 4) return 'Keep It Up';
  return `You Earned +${formatNumber(days[daysDone - 1] ?? 500)} Points!`;
}

/** Returns the text in up to three parts. The second one, the missing points, is highlighted. */
export function streakLine({ points, daysDone, topBonus }: Streak): string[] {
  if (points >= goal) return ['Come back tomorrow to continue your streak!'];
  const missing = ` ${formatNumber(goal - points)} `;
  if (daysDone >= 4) {
    const after = `more points today to keep this streak alive for ${formatNumber(topBonus)} points daily!`;
    return ['Earn', missing, after];
  }
  const bonus = formatNumber(days[daysDone] ?? 0);
  return ["You're", missing, `points away from getting today's ${bonus} point bonus.`];
}

interface StepProps {
  day: number;
  bonus: number;
  isDone: boolean;
  isPaid: boolean;
  isToday: boolean;
  isGoalMet: boolean;
}

const FivekDailyStep = ({ day, bonus, isDone, isPaid, isToday, isGoalMet }: StepProps) => (
  <View style={styles.step}>
    <SVG name="star" size={30} style={!isDone && !(isToday && isGoalMet) && styles.faded} />
    <Text style={[styles.day, { color: Theme.text() }]}>DAY {day}</Text>
    {isDone ? (
      <Text
        style={[
          styles.earned,
          { color: isPaid ? Theme.gold() : Theme.text('disclaimer') },
          Theme.textShadow(),
        ]}
      >
        {isPaid && '+'}
        {formatNumber(bonus)}
      </Text>
    ) : (
      // Filled only for today.
      <View
        style={[
          styles.pill,
          { borderColor: Colors.getGold() },
          isToday && { backgroundColor: Colors.getGold() },
        ]}
      >
        <Text style={[styles.pillText, !isToday && { color: Theme.gold() }]}>
          {formatNumber(bonus)}
        </Text>
      </View>
    )}
  </View>
);

const stepWidth = Dimensions.SCREEN_WIDTH / 5 - 10;

const styles = StyleSheet.create({
  // Cuts off the lower half of the ring, which is always empty.
  gauge: {
    height: Dimensions.SCREEN_WIDTH / 4 + 5,
    alignItems: 'center',
    marginBottom: 12,
    overflow: 'hidden',
  },
  goal: { position: 'absolute', bottom: 0, fontSize: 36, lineHeight: 42, fontWeight: 'bold' },
  amount: { fontWeight: 'bold' },
  days: { flexDirection: 'row', justifyContent: 'center' },
  skeleton: { alignItems: 'center' },
  line: { width: Dimensions.SCREEN_WIDTH - 120, height: 20, marginBottom: 15, borderRadius: 10 },
  placeholder: { width: stepWidth - 8, height: 95, marginHorizontal: 4, borderRadius: 10 },
  step: { width: stepWidth, alignItems: 'center' },
  faded: { opacity: 0.5 },
  day: { marginVertical: 10, fontSize: 13 },
  earned: { fontSize: 16, lineHeight: 30, fontWeight: 'bold' },
  pill: {
    width: stepWidth - 8,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 15,
  },
  pillText: { color: Colors.brown, fontSize: 14, fontWeight: 'bold' },
});
