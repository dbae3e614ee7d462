import { Lib } from '../lib/Lib';
import type { ActivityModel } from '../lib/records/ActivityModel';
import { useServerData } from '../lib/server/useServerData';
import { SVG } from '../ui/icons/SVG';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { PlainTile } from '../ui/tiles/PlainTile';

declare module '../lib/server/useServerData' {
  interface ServerData {
    'onboarding activities': ActivityModel[];
  }
}

/** Lists a new member's challenges. */
export function OnboardingActivityListTile() {
  const enabled = Boolean(Lib.Member.current.features?.length);
  const { data: activities } = useServerData(['onboarding activities'], loadActivities, {
    enabled,
    refreshOn: [
      'advertising_id.changed',
      'Pusher.orbexa_challenge_completed',
      'OrbexaNetwork.getInstalledApps.complete',
    ],
  });
  if (!activities?.length || !Lib.CheckPoints.has_installed_apps()) return <HomeFeedEmptyTile />;
  return (
    <PlainTile
      // The stars in this picture are not centered.
      icon={<SVG name="triple_star" size={100} style={{ left: -20 }} />}
      title="Earn More Points"
      subtitle="Complete these actions in your apps to get more points towards your reward!"
      testID="OnboardingActivityListTileView"
    >
      {activities.map((activity, index) => (
        <Lib.ActivityButton
          key={activity.guid ?? index}
          activity={activity}
          listKey={`OnboardingActivity: #${index}`}
          testID="OnboardingActivityList"
        />
      ))}
    </PlainTile>
  );
}

async function loadActivities() {
  const { Challenge, Network } = Lib.Orbexa;
  const group = await Challenge.offerChallenges();
  return group?.challenges && Network.mapChallengesToActivities(group.challenges);
}
