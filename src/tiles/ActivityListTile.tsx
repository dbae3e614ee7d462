import { useEffect } from 'react';
import { Lib } from '../lib/Lib';
import { useTrigger } from '../lib/useTrigger';
import { ActivitiesTile } from './ActivitiesTile';
import { pickActivities } from './activityPicks';

/** What to do next in the member's apps. */
export function ActivityListTile() {
  useEffect(loadGroup, []);
  useTrigger('Pusher.orbexa_challenge_completed', loadGroup, { skipIfFired: true });
  return (
    <ActivitiesTile
      icon={{ name: 'star_double', size: 80, testID: 'ActivityList Tile Icon' }}
      title="Earn More Points"
      subtitle="Complete these actions in your apps to get more points towards your reward!"
      pick={pickActivities}
      row={{ eventName: 'earn_more_challenge_pressed', testID: 'ActivityList' }}
      testID="ActivityListTileView"
    />
  );
}

/** The group of challenges goes into the application state, where other tiles find it. */
const loadGroup = () => void Lib.Orbexa.Challenge.offerChallenges();
