import { Lib } from '../lib/Lib';
import { formatNumber } from '../lib/records/points';
import { ProgressCircle } from '../ui/ProgressCircle';
import { goalPicture } from './goalPicture';

/** The chosen prize in a ring that fills with the member's points, with the days that are left. */
export function GoalRing() {
  const { Prize, Program } = Lib;
  return (
    <ProgressCircle
      size={160}
      value={Prize.progress()}
      maxValue={100}
      barWidth={10}
      barColor={[Program.colors(2)]}
      rimColor="#eeeeee"
      image={goalPicture()}
      label={`${Prize.days_to_earn()} days`}
      subLabel={`${formatNumber(Prize.discounted_points(Prize.chosen()))} points`}
      labelColor="black"
    />
  );
}
