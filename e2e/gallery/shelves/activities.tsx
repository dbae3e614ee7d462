/*
 * Sample data for in-app activities and challenges, and a map from labels to functions that render
 * it with the app's own components. The models and plain objects are built once, when the module
 * loads, and shared by the entries. An entry that needs another state spreads a shared object and
 * overrides a field or two, so the base stays as it was for its neighbours.
 */
import { Lib } from '../../../src/lib/Lib';
import { ActivityModel } from '../../../src/lib/records/ActivityModel';
import { TimeHelper } from '../../../src/lib/time/TimeHelper';
import { ActivityModal } from '../../../src/offers/activities/ActivityModal';
import { AppUsageFound } from '../../../src/offers/activities/AppUsageFound';
import { OfferChallenge } from '../../../src/offers/activities/OfferChallenge';
import { RequestUsageStatsPermissions } from '../../../src/offers/activities/RequestUsageStatsPermissions';
import { UsageAccessModal } from '../../../src/offers/activities/UsageAccessModal';
import type { Shelf } from '../Shelf';

const icon = 'http://gallery.test/picture.png';
const app = { id: 1, icon, daily_points: 1000 };
/**
 * Read once at load, so the date of the used apps and the completion time of the finished
 * challenge are the same moment.
 */
const now = new Date().toISOString();
const found = { installedApp: app, date: now, total_usage: 200 };

const types = [
  'initial_purchase',
  'purchase',
  'goal',
  'app_usage',
  'ad_supported',
  'app_battle_challenge',
  'install_challenge',
  'survey_challenge',
  'pending',
];
/**
 * The type doubles as `guid`, which `rows` uses as the React key, so a type may appear in `types`
 * only once.
 */
const activities = types.map(
  (type) =>
    new ActivityModel({
      guid: type,
      app_title: 'Word Harbor',
      challenge_title: 'Reach level 20 before the harbor freezes over',
      challenge_type: type,
      icon,
      total_points: 12_500,
      turns_count: 2,
      turns_required: 3,
    }),
);
/**
 * Index 2 is 'goal'. The entries below pick the same index, so inserting a type before it changes
 * what they all show.
 */
const goal = new ActivityModel({ ...activities[2], completed: true });

const challenge = {
  app_title: 'Word Harbor',
  challenge_title: 'Reach level 20 before the harbor freezes over',
  challenge_type: 'goal',
  icon,
  total_points: 2500,
};
/**
 * The entries add what sets each state apart: `incremental_usage` for more use, or an
 * `available_at` two hours ahead. That time is computed on render, so it still lies in the future
 * however long ago the module was loaded.
 */
const use = { ...challenge, challenge_type: 'app_usage' };

/** Activities in apps, in states that are hard to reach on the real screens. */
export const activityShelf: Shelf = {
  rows: () => activities.map((activity) => <Row key={activity.guid} activity={activity} />),
  'several times a day': () => <Row activity={activities[2]} max />,
  completed: () => <Row activity={goal} />,
  expired: () => <Row activity={activities[2]} isExpired />,
  challenge: () => <OfferChallenge challenge={challenge} />,
  'challenge of use': () => <OfferChallenge challenge={{ ...use, incremental_usage: 600 }} />,
  'challenge that waits': () => (
    <OfferChallenge
      challenge={{ ...use, available_at: TimeHelper.after(2, 'hours').toISOString() }}
    />
  ),
  'challenge that is pending': () => (
    <OfferChallenge challenge={{ ...challenge, challenge_type: 'pending' }} />
  ),
  'challenge that is done': () => (
    <OfferChallenge challenge={{ ...challenge, completed_at: now }} />
  ),
  'card of a challenge': () => <ActivityModal title="Use for 3:00 minutes" challenge={challenge} />,
  'used apps': () => (
    <AppUsageFound usage={[found, { ...found, installedApp: { ...app, id: 2 } }]} />
  ),
  'usage access': () => <RequestUsageStatsPermissions />,
  'card about usage access': () => <UsageAccessModal />,
};

/**
 * Without an activity this renders nothing. The activity is passed again after the spread because
 * the check narrows only `props.activity`, while the spread type keeps it optional.
 */
const Row = (props: Partial<Parameters<typeof Lib.ActivityButton>[0]>) =>
  props.activity && <Lib.ActivityButton {...props} activity={props.activity} />;
