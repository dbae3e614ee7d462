import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { HomeFeedTileStyles } from '../../tiles/HomeFeedTile';
import { FontAwesome } from '../../ui/icons/FontAwesome';
import { Text } from '../../ui/Text';
import { LegacyTile } from './LegacyTile';

/** The partners that pay for answers. */
export function HomeFeedSurveys() {
  const isShown = Lib.CheckPoints.phase2Enabled() || Lib.Feature.iosPrerelease();
  const { TakeSurveyTile } = Lib;
  return (
    <LegacyTile
      tag="SURVEYS"
      isShown={isShown && Boolean(TakeSurveyTile)}
      icon={<FontAwesome name="wpforms" size={50} color={Colors.gray2} />}
      title="Take Surveys"
      text="Answer simple questions for easy points"
    >
      {TakeSurveyTile && <TakeSurveyTile />}
      <Text style={HomeFeedTileStyles.disclaimer}>
        * Survey points may take up to 24 hours to reflect in app
      </Text>
    </LegacyTile>
  );
}
