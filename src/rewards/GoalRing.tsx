import { Assets } from '../account/Assets';
import { Lib } from '../lib/Lib';
import { formatNumber, toPoints } from '../lib/points';
import { ProgressCircle } from '../ui/ProgressCircle';

/** The chosen prize in a ring that fills with the member's points, with the days that are left. */
export function GoalRing() {
  const { CheckPoints, Prize, Program } = Lib;
  return (
    <ProgressCircle
      size={160}
      value={Prize.progress()}
      maxValue={100}
      barWidth={10}
      barColor={[Program.colors(2)]}
      rimColor="#eeeeee"
      image={CheckPoints.prize_chosen() ? Prize.image() : Assets.img('generic-shirt.png')}
      label={`${Prize.days_to_earn()} days`}
      subLabel={`${formatNumber(toPoints(Prize.chosen().earn_points))} points`}
      labelColor="black"
    />
  );
}
