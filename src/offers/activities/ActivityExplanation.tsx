/*
 * Text below the title of the details card. Activities of type app_usage get a sentence with
 * today's target time and points. The others get a fixed text for their type, which answerTo
 * replaces as soon as there is a completion state. Completion is imported as a type only, so the
 * import back to the modal is gone at run time.
 */
import { StyleSheet } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import type { ActivityModel } from '../../lib/records/ActivityModel';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import { Text } from '../../ui/Text';
import { PointPotential } from '../PointPotential';
import { usageToday } from '../usageToday';
import type { Completion } from './ActivityDetailsModal';

interface Props {
  activity: ActivityModel;
  app: InstalledApp;
  /**
   * Undefined when the member was not asked, and then the normal explanation is shown.
   */
  completion?: Completion;
}

/**
 * Built once when the module loads, so PointPotential.description must already work at import
 * time. A type without an entry gets the general sentence below.
 */
const explanations: Readonly<Record<string, string>> = {
  initial_purchase: 'This bonus is HOT! Make this purchase for a huge point bonus.🔥',
  goal: PointPotential.description('goal'),
  purchase: PointPotential.description('purchase'),
  ad_supported: PointPotential.description('ad_supported'),
};

export function ActivityExplanation({ activity, app, completion }: Props) {
  const { challenge_type: type } = activity;
  // Type app_usage skips this branch, so its text stays the same whatever the completion is.
  if (type !== 'app_usage') {
    const explanation =
      explanations[type ?? ''] ?? 'Use apps, earn points, and redeem rewards. Easy peasy.';
    return <Text style={styles.text}>{completion ? answerTo(completion) : explanation}</Text>;
  }
  // The target comes from usageToday, the same source that ActivityProgress uses, so the text and
  // the bar are based on one target.
  const duration = Lib.Orbexa.Network.targetSessionDurationString(usageToday(app, activity).target);
  return (
    <Text style={styles.text}>
      Use this app for <Text style={styles.bold}>{duration} </Text>minutes today to earn{' '}
      <Text style={styles.bold}>{activity.pretty_points} </Text>
      points! Use your apps everyday to maximize your point earning potential.
    </Text>
  );
}

/**
 * Only called with a defined completion. The default keeps the question on screen during
 * "reporting", so the text doesn't change until the server has responded.
 */
function answerTo(completion: Completion) {
  switch (completion) {
    case 'reported':
      return 'All set, it may take up to a minute to receive your points.';
    case 'refused':
      return 'Something went wrong. Please contact customer support to resolve the issue.';
    default:
      return "Sometimes we don't hear back from apps for a bit. Did you complete this goal?";
  }
}

const styles = StyleSheet.create({
  text: {
    marginVertical: 15,
    color: Colors.gray,
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
  },
  bold: { fontWeight: 'bold' },
});
