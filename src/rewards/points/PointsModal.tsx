import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { formatNumber } from '../../lib/records/points';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { BonusProgress } from '../../ui/BonusProgress';
import { Dimensions } from '../../ui/Dimensions';
import { Text } from '../../ui/Text';
import { DayBurst } from '../DayBurst';
import { RewardCard } from '../RewardCard';
import type { BonusRecord } from '../records';

interface Props {
  title: string;
  subtitle: string;
  points?: number;
  /** Adds the progress of this bonus. */
  bonus?: BonusRecord;
}

/** Celebrates earned points and shows the progress towards the chosen prize. */
export function PointsModal({ title, subtitle, points = 0, bonus }: Props) {
  const { Modals, Prize } = Lib;
  const progress = Prize.progress();
  const redeem = () => {
    Modals.close();
    Prize.redeem();
  };
  return (
    <RewardCard
      closeTestID="Close Modal Button"
      testID="PointsModal"
      title={title}
      subtitle={subtitle}
      details={bonus?.id !== undefined && <BonusProgress bonus={{ id: bonus.id }} />}
      progress={progress}
      badge={<DayBurst points={Prize.cost(Prize.chosen())} />}
      ribbon={
        <>
          <Text style={[styles.ribbon, styles.points]}>+{formatNumber(points)} </Text>
          <Text style={styles.ribbon}>points</Text>
        </>
      }
    >
      {progress >= 100 && (
        <AwesomeButton text="Redeem Now" theme="tertiary" style={styles.button} onPress={redeem} />
      )}
    </RewardCard>
  );
}

const styles = StyleSheet.create({
  ribbon: { color: Colors.offWhite, fontSize: 20 },
  points: { fontWeight: 'bold' },
  button: { width: Dimensions.SCREEN_WIDTH - 80 },
});
