/*
 * Draws a row of icons with labels in the colour of the navigation bar, with the rewards entry
 * ringed and the others faded. The entries are plain views: the whole bar is one Pressable, so a
 * press on any of them opens 'rewards_room'.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Assets } from '../account/Assets';
import { Colors } from '../account/Colors';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { SVG } from '../ui/icons/SVG';
import type { IconName } from '../ui/icons/SVGList';
import { Text } from '../ui/Text';

/**
 * Used both as an entry's icon and as the mark by which rendering finds the entry to highlight, so
 * changing it here keeps the two in step.
 */
const rewards: IconName = 'nav_rewards';

/** Small picture of the tab bar that shows where to find the rewards. */
export function RewardsLocationGuide() {
  const hasTeam = Lib.Program.is('gridiron-universal');
  // The team entry is spread in for one program only, which makes six entries instead of five. The
  // labels also serve as React keys and so must differ.
  const tabs: [icon: IconName, label: string][] = [
    ['nav_lightning', 'EARN'],
    ['nav_dice', 'APPS'],
    [rewards, 'REWARD'],
    ...(hasTeam ? [[Assets.sportsIcon(), 'TEAM'] as [IconName, string]] : []),
    ['star', 'WINS'],
    ['emoji_smiley', 'PROFILE'],
  ];
  return (
    <Pressable
      role="link"
      aria-label="Open the rewards"
      style={({ pressed }) => [
        styles.bar,
        { backgroundColor: Theme.navBar() },
        pressed && styles.pressed,
      ]}
      onPress={() => Lib.Router.goto('rewards_room', { source: 'rewards_location_guide' })}
    >
      {tabs.map(([icon, label]) => (
        <View key={label} style={[styles.tab, icon !== rewards && styles.faded]}>
          {icon === rewards && (
            <SVG name="ring" fills={Colors.offWhite} size={72} style={styles.ring} />
          )}
          <SVG name={icon} fills={Colors.offWhite} size={28} />
          <Text style={styles.label}>{label}</Text>
        </View>
      ))}
    </Pressable>
  );
}

/**
 * The ring is 72 wide and a tab 50, so a left of (50 - 72) / 2 = -11 centres it. Its absolute
 * position keeps it from pushing the icon and label down.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    justifyContent: 'space-around',
    marginTop: 20,
    paddingVertical: 10,
    boxShadow: '0 3px 8px rgba(0, 0, 0, 0.3)',
  },
  pressed: { opacity: 0.3 },
  tab: { width: 50, alignItems: 'center' },
  faded: { opacity: 0.65 },
  ring: { position: 'absolute', top: -13, left: -11 },
  label: { marginTop: 6, color: Colors.offWhite, fontSize: 10 },
});
