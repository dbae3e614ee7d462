import { Util } from '../Util';
import { copyFields } from './copyFields';
import { formatNumber, toPoints } from './points';

export type Activity = Partial<
  Omit<ActivityModel, 'is_completed' | 'pretty_points' | 'instance_id'>
>;

/** These activities are paid for events elsewhere in the app, whatever their record says. */
const fixedPoints = new Map<string | null, number>([
  ['app_battle_challenge', 6000],
  ['install_challenge', 300],
  ['survey_challenge', 5000],
]);

/** A row of the activity lists: a bonus of an app, or a challenge of a group. */
export class ActivityModel {
  readonly additional_points: number | null = null;
  /** The `bundle` of the app in which the activity takes place. */
  readonly app_id: string | null = null;
  readonly app_title: string | null = null;
  readonly available: boolean | null = null;
  readonly available_at: string | null = null;
  readonly challenge_title: string | null = null;
  readonly challenge_type: string | null = null;
  readonly completed: boolean | null = null;
  readonly completed_at: string | null = null;
  readonly created_at: string | null = null;
  readonly daily_cap: number | null = null;
  readonly daily_count: number | null = null;
  readonly daily_count_date: string | number | null = null;
  readonly expires_at: string | null = null;
  readonly force_complete_by: string | null = null;
  readonly guid: string | null = null;
  readonly hidden: boolean | null = null;
  readonly hidden_until: string | null = null;
  readonly icon: string | null = null;
  readonly id: number | null = null;
  /** The required time of use, in seconds. */
  readonly incremental_usage: number | null = null;
  readonly locked: boolean | null = null;
  readonly locked_until: string | null = null;
  readonly position: number | null = null;
  /** The time that most players need is over. */
  readonly post_ttc: boolean | null = null;
  /** The app's time of use when the activity began, in seconds. */
  readonly start_usage: number | null = null;
  readonly total_cap: number | null = null;
  readonly total_count: number | null = null;
  readonly total_points: number | null = null;
  readonly ttc: number | null = null;
  readonly turns_count: number | null = null;
  readonly turns_remaining_count: number | null = null;
  readonly turns_required: number | null = null;
  readonly unlocks_ongoing_usage: boolean | null = null;
  readonly updated_at: string | null = null;
  readonly weight: number | null = null;
  readonly provider: string | null = null;

  constructor(activity: Activity = {}) {
    copyFields(this, activity);
  }

  get is_completed(): boolean {
    const { daily_cap, daily_count, total_cap, total_count } = this;
    const type = this.challenge_type;
    if (type === 'app_battle_challenge' && isReached(this.turns_count, this.turns_required)) {
      return true;
    }
    if (type === 'install_challenge' || type === 'survey_challenge') {
      if (this.completed_at) return true;
    }
    if (isRepeated(daily_cap) && isReached(daily_count, daily_cap)) return true;
    return Boolean(this.completed) && (!isRepeated(total_cap) || isReached(total_count, total_cap));
  }

  /** "10,500" */
  get pretty_points() {
    return formatNumber(fixedPoints.get(this.challenge_type) ?? toPoints(this.total_points));
  }

  /** A new random key at each access. */
  get instance_id() {
    return Util.guid();
  }
}

const isRepeated = (cap: number | null) => (cap ?? 0) > 1;
const isReached = (count: number | null, wanted: number | null) =>
  (count ?? 0) >= (wanted ?? Number.POSITIVE_INFINITY);
