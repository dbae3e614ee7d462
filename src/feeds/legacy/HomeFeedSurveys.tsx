/*
 * Renders the survey tile once two things agree: the member's access, read from checkpoints and
 * features, and a list of partners that isn't empty.
 */
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { useSurveyPartners } from '../../partners/surveys/useSurveyPartners';
import { FontAwesome } from '../../ui/icons/FontAwesome';
import { Text } from '../../ui/Text';
import { HomeFeedTileStyles } from '../../ui/tiles/HomeFeedTile';
import { LegacyTile } from './LegacyTile';

/** The partners with paid surveys. */
export function HomeFeedSurveys() {
  // Either condition is enough, so a prerelease for iOS doesn't depend on phase 2.
  const isShown = Lib.CheckPoints.phase2Enabled() || Lib.Feature.iosPrerelease();
  // Until the list arrives, `partners` is undefined and the tile stays hidden, just as with an
  // empty list.
  const { data: partners } = useSurveyPartners();
  return (
    <LegacyTile
      tag="SURVEYS"
      isShown={isShown && Boolean(partners?.length)}
      icon={<FontAwesome name="wpforms" size={50} color={Colors.gray2} />}
      title="Take Surveys"
      text="Answer simple questions for easy points"
    >
      <Lib.TakeSurveyTile />
      <Text style={HomeFeedTileStyles.disclaimer}>
        * Survey points may take up to 24 hours to reflect in app
      </Text>
    </LegacyTile>
  );
}
