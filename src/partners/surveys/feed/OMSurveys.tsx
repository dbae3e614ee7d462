import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../../account/Colors';
import { Theme } from '../../../account/Theme';
import { Lib } from '../../../lib/Lib';
import { useTrigger } from '../../../lib/rendering/useTrigger';
import { Dimensions } from '../../../ui/Dimensions';
import { HomeFeedEmptyTile } from '../../../ui/tiles/HomeFeedEmptyTile';
import { useReservedHeight } from '../../../ui/tiles/TileSlot';
import { SurveyQA } from '../questions/SurveyQA';
import { FeedSurvey } from './FeedSurvey';

/** Shows a quick survey question between the tiles of a room. */
export function OMSurveys({ source }: { source?: string }) {
  const member = Lib.Member.current.id;
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: another member needs another question
    useCallback(() => {
      FeedSurvey.load(source);
    }, [source, member]),
  );
  const isFocused = useIsFocused();
  useTrigger('App.resume', () => isFocused && FeedSurvey.load(source));
  useReservedHeight(FeedSurvey.isLoading(), heightOfTwoButtons);
  const shown = FeedSurvey.current();
  if (!shown) return <HomeFeedEmptyTile />;
  return (
    <View style={[styles.card, Theme.shadow()]}>
      <SurveyQA
        question={shown.question}
        options={shown.options}
        isSaving={FeedSurvey.isSaving()}
        onAnswer={FeedSurvey.answer}
        onSkip={FeedSurvey.skip}
        submitText="Submit Answer"
      />
    </View>
  );
}

/** The space that is reserved while a question loads. Most first questions have two buttons. */
const heightOfTwoButtons = 405;

const styles = StyleSheet.create({
  card: {
    width: Dimensions.SCREEN_WIDTH - 30,
    // Space for the points, which stick out of the card.
    marginTop: 30,
    marginBottom: 25,
    paddingBottom: 20,
    backgroundColor: Colors.offWhite,
    borderRadius: 10,
  },
});
