/*
 * Shows a strip of rating cards and tracks the page whenever they report a snap, or leaves an
 * empty tile when iosPrerelease() is true.
 */
import { StyleSheet, View } from 'react-native';
import { Lib } from '../lib/Lib';
import { RatingCards } from '../onboarding/RatingCards';
import { HomeFeedEmptyTile } from '../ui/tiles/HomeFeedEmptyTile';

/**
 * Runs from '1-2020' to '8-2020'. Built once, so RatingCards gets the same array on each render.
 */
const ratings = Array.from({ length: 8 }, (_, index) => `${index + 1}-2020`);

/** Shows reviews by other members. */
export function OnboardingReviewsTile() {
  if (Lib.Feature.iosPrerelease()) return <HomeFeedEmptyTile />;
  return (
    <View style={styles.strip} testID="OnboardingReviewsTileView">
      <RatingCards
        ratings={ratings}
        height={140}
        onSnapToItem={(page) => Lib.Event.track('onboarding_review_viewed', { page })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ strip: { marginTop: 10, marginBottom: 30 } });
