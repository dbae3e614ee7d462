import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../account/Colors';
import { TestMode } from '../lib/edition/TestMode';
import { Lib } from '../lib/Lib';
import { Icon } from '../ui/Icon';
import { Text } from '../ui/Text';
import { openTool } from './openTool';

interface Props {
  color?: string;
  /** Replaces opening the developer menu. */
  onPress?: () => void;
}

/** A gear that opens and closes the developer menu. Only developers see it. */
export function DevActionButton({ color = '#fff', onPress = toggleMenu }: Props) {
  if (!Lib.Member.isDeveloper()) return null;
  return (
    <Pressable
      testID="Dev Action Button"
      role="button"
      aria-label="Developer menu"
      onPress={onPress}
      style={styles.button}
    >
      <Icon spec="ion|md-settings" size={35} color={color} />
      {TestMode.testing && (
        <View style={[styles.tag, { backgroundColor: Colors.green }]}>
          <Text style={styles.tagText}>DETOX</Text>
        </View>
      )}
    </Pressable>
  );
}

function toggleMenu() {
  if (Lib.Router.getCurrentRoute() === 'devTools') Lib.Router.back();
  else openTool('devTools');
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', padding: 5, borderRadius: 25, opacity: 0.5 },
  tag: { borderRadius: 6, paddingHorizontal: 3 },
  tagText: { color: '#fff', fontSize: 10, fontWeight: 'bold' },
});
