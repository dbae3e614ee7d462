/*
 * Fills a RewardCard with the picture of the daily prize and two fixed hints; the caller supplies
 * the title and subtitle. The progress is a constant 100, because the card confirms something
 * already done.
 */
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { InfoRow } from '../InfoRow';
import { RewardCard } from '../RewardCard';

/**
 * Icon, title and text in this order, as the map below unpacks them. The title is also the React
 * key, so no two rows may share one.
 */
const rows = [
  ['ion|md-settings', 'Be sure to update your profile.', 'We ship prizes directly to winners!'],
  ['fontawesome|bell-o', 'We will let you know if you win', 'via push messages'],
] as const;

/** Confirms that the member takes part in today's giveaway. */
export const ProgressModal = ({ title, subtitle }: { title: string; subtitle: string }) => (
  <RewardCard
    closeTestID="Close Progress Modal Button"
    testID="ProgressModal"
    title={title}
    subtitle={subtitle}
    image={Lib.Prize.image(Lib.Prize.daily)}
    progress={100}
  >
    {rows.map(([icon, title, text]) => (
      <InfoRow key={title} icon={icon} color={Colors.gray6} title={title}>
        {text}
      </InfoRow>
    ))}
  </RewardCard>
);
