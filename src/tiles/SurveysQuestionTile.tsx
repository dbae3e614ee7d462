import { View } from 'react-native';
import { Lib } from '../lib/Lib';

/** One question, answered in place. */
export const SurveysQuestionTile = ({ source }: { source?: string }) => (
  <View testID="SurveysQuestionTileView">
    <Lib.OMSurveys source={source} />
  </View>
);
