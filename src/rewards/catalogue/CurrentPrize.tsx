import { StyleSheet, View } from 'react-native';
import { Assets } from '../../account/Assets';
import { Lib } from '../../lib/Lib';
import { formatNumber, toPoints } from '../../lib/points';
import { useRedraw } from '../../lib/useRedraw';
import { Button } from '../../ui/Button';
import { Page } from '../../ui/Page';
import { ProgressCircle } from '../../ui/ProgressCircle';
import { DayBurst } from '../DayBurst';
import { Card } from './Card';

/** How far the member is from the chosen prize. */
export function CurrentPrize() {
  useRedraw(['Prize.chosen', 'Points.earned']);
  const { CheckPoints, Prize, Program, Router } = Lib;
  const points = toPoints(Prize.chosen().earn_points);
  const hasPrize = CheckPoints.prize_chosen();
  return (
    <Page>
      <Card style={styles.card}>
        <ProgressCircle
          size={160}
          value={Prize.progress()}
          maxValue={100}
          barWidth={10}
          barColor={[Program.colors(2)]}
          rimColor="#eeeeee"
          image={hasPrize ? Prize.image() : Assets.img('generic-shirt.png')}
          label={`${Prize.days_to_earn()} days`}
          subLabel={`${formatNumber(points)} points`}
          labelColor="black"
        />
        {!hasPrize && (
          <View style={styles.choose}>
            <Button
              text="Choose"
              buttonType="blue"
              size="small"
              onPress={() => Router.goto('prizes')}
            />
          </View>
        )}
        <DayBurst points={points} />
      </Card>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: 20 },
  choose: { position: 'absolute', top: -8, left: 12, width: 90 },
});
