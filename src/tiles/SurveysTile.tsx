/*
 * Offers surveys when there is at least one survey partner. The partner list decides only whether
 * the tile appears: Lib.TakeSurveyTile draws the content and is not handed the list.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { useSurveyPartners } from '../partners/surveys/useSurveyPartners';
import { Dimensions } from '../ui/Dimensions';
import { Text } from '../ui/Text';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';
import { PlainTile } from '../ui/tiles/PlainTile';
import { useReservedHeight } from '../ui/tiles/TileSlot';

/** Leads to the partners that pay for surveys. */
export function SurveysTile() {
  const { data: partners, hasFailed } = useSurveyPartners();
  // Has to stay above the return below, since hooks must run on each render. The flag turns false
  // with the first data or failure.
  useReservedHeight(!partners && !hasFailed);
  // Treats loading, a failure without data and an empty list alike.
  if (!partners?.length) return <HomeFeedEmptyTile />;
  return (
    <PlainTile
      icon="chat"
      title="Take Surveys"
      subtitle="Answer simple questions for easy points."
      testID="SurveysTileView"
    >
      <View style={styles.partners}>
        <Lib.TakeSurveyTile max buttonType={Colors.programButtonType()} />
      </View>
      <Text style={[styles.note, { color: Theme.text('disclaimer') }]}>
        * Survey points may take up to 24 hours to reflect in app
      </Text>
    </PlainTile>
  );
}

const styles = StyleSheet.create({
  partners: { width: Dimensions.SCREEN_WIDTH - 80 },
  note: { marginTop: 10, fontSize: 10, textAlign: 'center' },
});
