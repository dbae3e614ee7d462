import { Colors } from '../../account/Colors';
import type { ActivityModel } from '../../lib/records/ActivityModel';

const headings: Readonly<Record<string, string>> = {
  initial_purchase: 'POINT BONUS',
  purchase: 'PURCHASES',
  goal: 'GOALS',
  app_usage: 'USE TIME',
  ad_supported: 'WATCH ADS',
  app_battle_challenge: 'APP BATTLE',
  install_challenge: 'INSTALL',
  survey_challenge: 'SURVEYS',
};

const colors: Readonly<Record<string, string>> = {
  initial_purchase: Colors.offWhite,
  goal: Colors.activityBrown,
  app_usage: Colors.activityPurple,
  ad_supported: Colors.teal2,
  app_battle_challenge: Colors.activityMauve,
  install_challenge: Colors.activityTeal,
  survey_challenge: Colors.activityNavy,
  orbexa_offer: Colors.offWhite,
};

/** The heading of an activity, for example "WATCH ADS". */
export const activityHeading = ({ challenge_type }: ActivityModel) =>
  headings[challenge_type ?? ''] ?? '';

interface State {
  isCompleted: boolean;
  isExpired: boolean;
  /** The activity can be done several times a day. */
  max: boolean;
}

export function activityColor({ challenge_type }: ActivityModel, state: State): string {
  if (state.isExpired || challenge_type === 'pending') return Colors.gpGray;
  if (state.isCompleted) return Colors.paleYellow;
  if (state.max) return Colors.lightNavy;
  return colors[challenge_type ?? ''] ?? Colors.activityGreen;
}

/** Whether an activity is done in our own app, not in an installed one. */
export const isDoneHere = (type: string | null) =>
  /^(app_battle|install|survey)_challenge$/.test(type ?? '');
