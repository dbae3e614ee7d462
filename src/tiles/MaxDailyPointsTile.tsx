import { ActivitiesTile } from './ActivitiesTile';
import { dailyActivities } from './activityPicks';

/** Lists activities that earn points several times a day. */
export const MaxDailyPointsTile = () => (
  <ActivitiesTile
    icon={{ name: 'odometer', size: 70, testID: 'MaxDailyPoints Icon' }}
    title="Max Out Your Daily Points"
    subtitle="Your point max resets every day."
    pick={dailyActivities}
    row={{
      eventName: 'max_points_challenge_pressed',
      max: true,
      testID: 'MaxDailyPointsTileView',
    }}
    testID="MaxDailyPointsTileView"
  />
);
