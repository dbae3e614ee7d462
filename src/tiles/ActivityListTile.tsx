import { useEffect } from 'react';
import { Lib } from '../lib/Lib';
import { Trigger } from '../lib/Trigger';
import { useTrigger } from '../lib/useTrigger';
import { ActivitiesTile } from './ActivitiesTile';
import { pickActivities } from './activityPicks';

declare module '../lib/Trigger' {
  interface Events {
    /** The server was asked for the member's group of activities, whatever came of it. */
    'ActivityGroup.updated': undefined;
  }
}

/** What to do next in the member's apps. */
export function ActivityListTile() {
  useEffect(() => {
    loadGroup();
  }, []);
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
async function loadGroup() {
  await Lib.Orbexa.Challenge.offerChallenges();
  Trigger.fire('ActivityGroup.updated');
}
