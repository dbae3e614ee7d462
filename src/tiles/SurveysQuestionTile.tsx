import { View } from 'react-native';
import { Lib } from '../lib/Lib';

/** Shows a single survey question that can be answered right in the tile. */
export const SurveysQuestionTile = ({ source }: { source?: string }) => (
  <View testID="SurveysQuestionTileView">
    <Lib.OMSurveys source={source} />
  </View>
);
