/*
 * Puts FeaturedRedemption into the frame of the older tiles, with a small gap above it.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { FeaturedRedemption } from '../../rewards/drawings/FeaturedRedemption';
import { LegacyTile } from './LegacyTile';

/** A fist bump for a member who has just redeemed a reward. */
export function HomeFeedFistBumps() {
  // Needs phase 2 and is hidden in a prerelease on iOS. What the tile contains is left to
  // FeaturedRedemption.
  const isShown = Lib.CheckPoints.phase2Enabled() && !Lib.Feature.iosPrerelease();
  return (
    <LegacyTile tag="FIST BUMPS" isShown={isShown}>
      <View style={styles.gap} />
      <FeaturedRedemption tile textColor={Colors.textBase} />
    </LegacyTile>
  );
}

const styles = StyleSheet.create({ gap: { height: 10 } });
