/*
 * Draws a small button that asks the member to confirm before an offer is hidden, or draws nothing
 * while the install is too recent. The button hides nothing itself: it hands `confirm` to the
 * dialog as the action for "Yes", so the caller decides what hiding means.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import type { InstalledApp } from '../../lib/records/InstalledAppModel';
import { isOlderThan } from '../../lib/time/isOlderThan';
import { Text } from '../../ui/Text';

interface Props {
  installedApp?: InstalledApp | null;
  /** Hides the offer. */
  confirm: () => void;
  testID?: string;
}

/** Lets the member hide an offer. Newly installed apps can't be hidden for three days. */
export function HideButton({ installedApp, confirm, testID = 'HideButton' }: Props) {
  // Without an installed app the check receives undefined, so `isOlderThan` alone decides whether
  // the button appears for an offer that isn't installed.
  if (!isOlderThan(installedApp?.created_at, 3)) return null;
  const ask = () =>
    Lib.Modals.confirm(
      'You will no longer be able to earn points using this offer.',
      'Are You Sure?',
      confirm,
      'Yes',
      undefined,
      'No',
    );
  // `hitSlop` adds 15 points on each side, so the button of 50 by 20 reacts to touches in an area
  // of 80 by 50.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="Hide this offer"
      testID={testID}
      hitSlop={15}
      onPress={ask}
      style={styles.button}
    >
      <Text style={styles.text}>HIDE</Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'flex-end',
    width: 50,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 15,
    marginRight: 20,
    backgroundColor: Colors.offWhite,
    borderWidth: 1,
    borderColor: Colors.mediumGray,
    borderRadius: 5,
  },
  text: { color: Colors.gray6, fontSize: 10, fontWeight: 'bold' },
});
