import { dispatch } from '../lib/actions';
import { Lib } from '../lib/Lib';
import type { ChallengeGroup, Challenge as ChallengeRecord } from '../lib/records/offerRecords';
import { newestResponses } from '../lib/server/newestResponses';
import { hasEnded } from '../lib/time/hasEnded';
import { TimeHelper } from '../lib/time/TimeHelper';

interface GroupParams {
  count?: number;
  group_name?: string;
  start?: boolean;
}

interface GroupReply extends ChallengeGroup {
  offer_challenges?: ChallengeRecord[] | null;
  error?: unknown;
}

/**
 * The onboarding requests a group by its name while other lists request the group of the day. These responses
 * don't replace each other, so they are counted separately.
 */
const beginStep = newestResponses();
const beginGroup = newestResponses();
/** The number of groups that were loaded since the start. */
let arrived = 0;

/** The member's group of challenges, and the challenges to use an app for longer than a day requires. */
export const Challenge = {
  /** The challenges to use an app for longer, at most one for each app. */
  extended: [] as readonly ChallengeRecord[],

  /** Loads the group into the application state and returns it. Returns undefined when that failed. */
  async offerChallenges(params: GroupParams = {}): Promise<ChallengeGroup | undefined> {
    const isNewest = params.group_name ? beginStep() : beginGroup();
    const isOnboarding = Lib.Member.isOnboarding();
    const path = isOnboarding ? '/v2/offer_challenges.json' : '/v3/offer_challenges_unlimited';
    const response = await Lib.Orbexa.Network.remote.get<GroupReply>(path, params);
    const { body, failed } = response;
    if (failed || !isGroup(body)) return undefined;
    const group = { ...body, challenges: listOfGroup(body) };
    if (!isNewest()) return group;

    arrived += 1;
    if (!isOnboarding && isNew(group)) markHome();
    const challenges = group.challenges ?? [];
    Challenge.setExtended(challenges);
    if (params.group_name || (!isOnboarding && group.group_name)) {
      dispatch({
        type: 'Orbexa:ActivityGroupChallenges:set',
        activityGroupChallenges: challenges,
      });
      dispatch({ type: 'Orbexa:ActivityGroupData:set', activityGroupData: group });
    }
    return group;
  },

  /** Newer challenges replace older ones for the same app. */
  setExtended(challenges: readonly ChallengeRecord[]) {
    const isExtended = ({ challenge_type, incremental_usage }: ChallengeRecord) =>
      challenge_type === 'app_usage' && incremental_usage;
    const all = [...challenges.filter(isExtended), ...Challenge.extended];
    const apps = all.map(({ app_id }) => app_id);
    Challenge.extended = all.filter(({ app_id }, index) => apps.indexOf(app_id) === index);
  },

  /** The open challenge to use an app for longer than a day requires. */
  getExtendedUsage: (bundle?: string | number | null): ChallengeRecord | undefined =>
    Challenge.extended.find(
      ({ app_id, completed_at, expires_at }) =>
        app_id === String(bundle) && !completed_at && !hasEnded(expires_at),
    ),

  /** The total seconds of use, since the install, that complete the challenge of an app. */
  goal(bundle?: string | number | null): number | undefined {
    const challenge = Challenge.getExtendedUsage(bundle);
    return challenge && (challenge.start_usage ?? 0) + (challenge.incremental_usage ?? 0);
  },

  /** Removes the group after five seconds, unless a new one was loaded by then. */
  reset() {
    const before = arrived;
    setTimeout(() => {
      if (arrived === before) Challenge.forget();
    }, 5000);
  },

  forget() {
    Challenge.extended = [];
    dispatch({ type: 'Orbexa:ActivityGroupChallenges:set', activityGroupChallenges: [] });
  },
};

/** New members get the list under another name. */
const listOfGroup = (body: GroupReply | null) => body?.challenges ?? body?.offer_challenges;

/** A group has a list of challenges, or a message that says why there are none. */
const isGroup = (body: GroupReply | null): body is GroupReply =>
  !body?.error && (Array.isArray(listOfGroup(body)) || Boolean(body?.player_message));

/** A group lasts for 24 hours and counts as new for the first five minutes. */
function isNew({ expires_at }: ChallengeGroup) {
  if (!expires_at) return false;
  return !TimeHelper.hasPassed(TimeHelper.subtract(new Date(expires_at), 24 * 60 - 5, 'minutes'));
}

function markHome() {
  if (Lib.Router.current_room !== 'home') Lib.Badges.set(Lib.Badges.types.home, '');
}
