import { useState } from 'react';
import { useStore } from 'react-redux';
import { getActivityGroupData } from '../../app/state/selectors';
import type { AppState } from '../../app/state/store';
import { Lib } from '../../lib/Lib';
import type { Challenge, ChallengeGroup } from '../../lib/records/offerRecords';
import { toPoints } from '../../lib/records/points';
import { useServerData } from '../../lib/server/useServerData';

declare module '../../lib/server/useServerData' {
  interface ServerData {
    'challenge group': ChallengeGroup;
  }
}

interface Params {
  count: number;
  group_name: string;
}

/** Loads the member's group of challenges. The first request starts the group. */
export function useChallengeGroup(params: Params) {
  const { data: group, hasFailed } = useServerData(
    ['challenge group', params],
    () => Lib.Orbexa.Challenge.offerChallenges({ ...params, start: true }),
    {
      refreshOn: [
        'Points.earned',
        'advertising_id.changed',
        'Member.loaded',
        'ActivityGroup.expired',
        'Pusher.installed_app_confirmed',
        'Pusher.onboarding_step_completed',
        'Pusher.orbexa_challenge_completed',
        'Pusher.orbexa_challenge_group_updated',
        'Pusher.orbexa_challenge_group_completed',
      ],
    },
  );
  // The tile around this component has loaded the group of the day already.
  const store = useStore<AppState>();
  const [stored] = useState(() => getActivityGroupData(store.getState()));
  const isOfDay =
    !params.group_name && !Lib.Member.isOnboarding() && challengesOf(stored).length > 0;
  return { group: group ?? (isOfDay ? stored : undefined), hasFailed };
}

/** Sorts by weight, the highest first. A missing weight counts as the highest, and later entries go first. */
export const challengesOf = ({ challenges }: ChallengeGroup): Challenge[] =>
  [...(challenges ?? [])].reverse().sort((a, b) => weightOf(b) - weightOf(a) || 0);

const weightOf = ({ weight }: Challenge) => weight ?? Number.POSITIVE_INFINITY;

/** Returns the points for completing the group, without the points of its challenges. */
export function groupBonus(group: ChallengeGroup): number {
  const single = challengesOf(group).map(({ total_points }) => toPoints(total_points));
  const paid = single.reduce((sum, points) => sum + points, 0);
  return Math.max(0, toPoints(group.total_group_points) - paid);
}
