import { copyFields } from './copyFields';
import type { Challenge } from './offerRecords';

/** A challenge of the member's group, with the fields that the feeds show. */
export class ActivityGroupChallengeModel {
  readonly app_id: string | null = null;
  readonly app_title: string | null = null;
  readonly available_at: string | null = null;
  readonly challenge_title: string | null = null;
  readonly challenge_type: string | null = null;
  readonly completed_at: string | null = null;
  readonly expires_at: string | null = null;
  readonly guid: string | null = null;
  readonly icon: string | null = null;
  readonly incremental_usage: number | null = null;
  readonly start_usage: number | null = null;
  readonly total_points: number | null = null;
  readonly weight: number | null = null;

  constructor(challenge: Challenge = {}) {
    copyFields(this, challenge);
  }
}
