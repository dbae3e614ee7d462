import { Pressable, StyleSheet } from 'react-native';
import { Assets } from '../../account/Assets';
import { Colors } from '../../account/Colors';
import { Lib } from '../../lib/Lib';
import { AwesomeButton } from '../../ui/AwesomeButton';
import { Dimensions } from '../../ui/Dimensions';
import { Image } from '../../ui/Image';
import { Text } from '../../ui/Text';
import { useSiblingApp } from './useSiblingApp';

/** Invites members of a retired edition to the one that replaces it. */
export function SiblingInvitation({ hint }: { hint?: string }) {
  const { canInstall, isOpening, install } = useSiblingApp();
  const { Program } = Lib;
  const isTeamApp = Program.league() === 'NFL' && !Program.isUniversal();
  return (
    <>
      <Text style={styles.text}>
        Your account will remain active, and you can use your available points for redemptions until
        then.
      </Text>
      <Text style={styles.text}>
        If you would like to continue earning, you can download Gleam Play and your point balance
        will be transferred.
        <Text style={[styles.text, styles.bold]}> Gleam Play </Text>
        is the same fun experience as Gridiron General, but offers a wide range of gift cards
        instead of gear for football fans.
      </Text>
      {canInstall && (
        <>
          {hint && <Text style={styles.text}>{hint}</Text>}
          <Pressable role="button" aria-label="Download Gleam Play" onPress={install}>
            <Image
              source={{ uri: Assets.storeIcon(isTeamApp ? 'gridiron-universal' : 'gleam-play') }}
              style={[styles.icon, !isTeamApp && styles.frame]}
            />
          </Pressable>
          <AwesomeButton
            text={isOpening ? 'Installing...' : 'DOWNLOAD NOW'}
            disabled={isOpening}
            style={{ width: Dimensions.SCREEN_WIDTH - 100 }}
            onPress={install}
          />
        </>
      )}
    </>
  );
}

const size = Dimensions.SCREEN_WIDTH / 4 - 5;

const styles = StyleSheet.create({
  text: { marginTop: 12, color: Colors.gray6, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  bold: { fontWeight: 'bold' },
  icon: { width: size, height: size, marginVertical: 15, borderRadius: 15 },
  frame: { borderWidth: 2, borderColor: 'white', boxShadow: '0 2px 6px rgba(0, 0, 0, 0.3)' },
});
