import { Lib } from '../lib/Lib';
import { formatNumber } from '../lib/records/points';
import { ProgressCircle } from '../ui/ProgressCircle';
import { goalPicture } from './goalPicture';

/** Shows the chosen prize in a progress ring, with the number of days until it is earned. */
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
