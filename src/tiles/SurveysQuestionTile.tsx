import { StyleSheet, View } from 'react-native';
import { Lib } from '../lib/Lib';
import { Dimensions } from '../ui/Dimensions';
import { HomeFeedEmptyTile } from './HomeFeedEmptyTile';

/** One question, answered in place. */
export function SurveysQuestionTile({ source }: { source?: string }) {
  const { OMSurveys } = Lib;
  if (!OMSurveys) return <HomeFeedEmptyTile />;
  return (
    <View style={styles.question} testID="SurveysQuestionTileView">
      <OMSurveys source={source} />
    </View>
  );
}

const styles = StyleSheet.create({ question: { width: Dimensions.SCREEN_WIDTH - 80 } });
