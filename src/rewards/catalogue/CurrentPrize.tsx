import { StyleSheet, View } from 'react-native';
import { Lib } from '../../lib/Lib';
import { Button } from '../../ui/Button';
import { Page } from '../../ui/Page';
import { DayBurst } from '../DayBurst';
import { GoalRing } from '../GoalRing';
import { Card } from './Card';

/** How far the member is from the chosen prize. */
export function CurrentPrize() {
  const { CheckPoints, Prize, Router } = Lib;
  return (
    <Page>
      <Card style={styles.card}>
        <GoalRing />
        {!CheckPoints.prize_chosen() && (
          <View style={styles.choose}>
            <Button
              text="Choose"
              buttonType="blue"
              size="small"
              onPress={() => Router.goto('prizes')}
            />
          </View>
        )}
        <DayBurst points={Prize.cost(Prize.chosen())} />
      </Card>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: 20 },
  choose: { position: 'absolute', top: -8, left: 12, width: 90 },
});
