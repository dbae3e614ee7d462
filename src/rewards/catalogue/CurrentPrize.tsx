import { StyleSheet } from 'react-native';
import { Lib } from '../../lib/Lib';
import { Empty } from '../../ui/Empty';
import { Page } from '../../ui/Page';
import { DayBurst } from '../DayBurst';
import { GoalRing } from '../GoalRing';
import { Card } from './Card';

/** The member's progress towards the chosen prize. */
export function CurrentPrize() {
  const { CheckPoints, Prize } = Lib;
  if (!CheckPoints.prize_chosen()) {
    return (
      <Page>
        <Empty
          icon="fontawesome|gift"
          message="Choose a reward to see how close you are to it."
          action={{ text: 'Choose', onPress: () => Prize.openGiftCards() }}
        />
      </Page>
    );
  }
  return (
    <Page>
      <Card style={styles.card}>
        <GoalRing />
        <DayBurst points={Prize.cost(Prize.chosen())} />
      </Card>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: 20 },
});
